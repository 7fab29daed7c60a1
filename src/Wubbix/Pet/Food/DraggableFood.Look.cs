using System.Numerics;

namespace Wubbix.Pet;

/// <summary>How the food lies, hangs and flies.</summary>
public sealed partial class DraggableFood
{
    public const float Size = 150;

    /// <summary>So far from the plate (times the distance) it is held by its middle instead of standing on its foot.</summary>
    private const float LiftPerUnit = 1.5f;

    private static readonly Vector2 Middle = new(.5f, .5f);

    private static readonly Choreography Moves = new Choreography()
        .On("Appear", new Clip().Of(HeldSticker.Body)
            .Scale(0, .3f).Scale(.13f, 1.15f, EaseFunc.CubicEaseOut).Scale(.22f, .95f).Scale(.32f, 1)
            .Y(0, 0).Y(.13f, 26, EaseFunc.SineEaseOut).Y(.26f, 0, EaseFunc.SineEaseIn).Opacity(0, 1))
        // The mouth snaps shut when the food has just arrived.
        .On("Disappear", new Clip().Of(HeldSticker.Body).Scale(.3f, .7f).Opacity(0, 1).Opacity(.36f, 0, Ease.Hold).Lasting(.6f))
        .Layer("Height")
        .While("Drag", HeldSticker.Lift);

    private readonly HeldSticker sticker = new("FoodImage", Size);

    private DraggableFood(FoodLeftovers leftovers)
    {
        this.leftovers = leftovers;
        grip = new(this, Picture);
    }

    private Node Picture => sticker.Node;

    public static Node Build(FoodLeftovers leftovers)
    {
        var food = new DraggableFood(leftovers);
        food.Picture.Add(new TouchArea());
        food.Picture.Add(new Node("FingerPos", Rect.Centre(0, 0)));
        return new("DraggableFood", Rect.Centre(0, 0)) { food, food.animator, food.Picture };
    }

    private void UpdatePivot()
    {
        var away = Node.Position - RestingPlace;
        float lifted = MathF.Min(1, LiftPerUnit * new Vector2(away.X, away.Y).Length());
        var foot = new Vector2(.5f, 1 - Stage.Pictures[FoodItem!.ButtonImage!].Foot);
        Picture.Rect!.Pivot = Vector2.Lerp(foot, Middle, lifted);
    }
}
