using System.Numerics;
using Engine;

namespace Wubbix.Pet;

/// <summary>How the food lies, hangs and flies.</summary>
public sealed partial class DraggableFood
{
    public const float Size = 150;

    /// <summary>Share of the way to the finger that it covers in a second, were it to keep its speed.</summary>
    private const float FollowSpeed = 10;

    private const float DegreesPerUnit = 26, WidestLean = 18, LeanSpeed = 12;

    /// <summary>So far from the plate (times the distance) it is held by its middle instead of standing on its foot.</summary>
    private const float LiftPerUnit = 1.5f;

    private static readonly Vector2 Middle = new(.5f, .5f);

    private static readonly Choreography Moves = new Choreography()
        .On("Appear", new Clip().Of("FoodBody")
            .Scale(0, .3f).Scale(.13f, 1.15f, EaseFunc.CubicEaseOut).Scale(.22f, .95f).Scale(.32f, 1)
            .Y(0, 0).Y(.13f, 26, EaseFunc.SineEaseOut).Y(.26f, 0, EaseFunc.SineEaseIn))
        // The mouth snaps shut when the food has just arrived.
        .On("Disappear", new Clip().Of("FoodBody").Scale(.3f, .7f).Opacity(0, 1).Opacity(.36f, 0, Ease.Hold).Lasting(.6f))
        .Layer("Height")
        .While("Drag", new Clip().Of("FoodBody").Scale(.12f, 1.1f, EaseFunc.BackEaseOut).Of("FarShadow").Move(.12f, new(10, -24)));

    private readonly Image picture = new(), shadow = new() { Style = PictureStyle.FarShadow, Tint = Palette.Ink.WithAlpha(66) };
    private readonly Node image = new("FoodImage", Rect.Centre(Size, Size));

    private DraggableFood(FoodLeftovers leftovers) => this.leftovers = leftovers;

    public static Node Build(FoodLeftovers leftovers)
    {
        var food = new DraggableFood(leftovers);
        food.image.Add(new TouchArea());
        food.image.Add(new Node("FoodBody", Rect.Fill())
        {
            new Node("FarShadow", Rect.Fill()) { food.shadow }, new Node("Picture", Rect.Fill()) { food.picture },
        });
        return new("DraggableFood", Rect.Centre(0, 0)) { food, food.animator, food.image };
    }

    /// <summary>The top is always a little late.</summary>
    private void LeanAgainst(Vector3 way)
    {
        float wanted = Math.Clamp(way.X * DegreesPerUnit, -WidestLean, WidestLean);
        image.Angle += (wanted - image.Angle) * Math.Clamp(Clock.Delta * LeanSpeed, 0, 1);
    }

    private void UpdatePivot()
    {
        var away = Node.Position - origPos;
        float lifted = MathF.Min(1, LiftPerUnit * new Vector2(away.X, away.Y).Length());
        var foot = new Vector2(.5f, 1 - Stage.Pictures[FoodItem!.ButtonImage!].Foot);
        image.Rect!.Pivot = Vector2.Lerp(foot, Middle, lifted);
    }
}
