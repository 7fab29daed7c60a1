using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>A spot of mud on the jelly. Five strokes of the sponge wash it off; left half washed, it spreads again.</summary>
public sealed class DirtItem : Cleanable, IUpdated
{
    private const int FullLevel = 5;

    /// <summary>Seconds in which it grows by a level.</summary>
    private const float GrowingTime = 10;

    private const float SmallestFactor = .8f, LargestFactor = 1.6f;

    // In pixels of the drawing boards.
    private const float Size = 74, Reach = 34;

    /// <summary>Its size when one more stroke would wash it off.</summary>
    private const float LastSize = .7f;

    private static readonly Clip Rubbed = new Clip().ScaleX(0, 1.18f).ScaleY(0, .84f).ScaleX(.1f, .92f).ScaleY(.1f, 1.08f).Scale(.24f, 1);

    private readonly Node smear = new("Smear");
    private readonly Node dirtImage = new("DirtImage", Rect.Centre(Size, Size));
    private readonly Image picture;
    private readonly CircleShape col = new(Reach);
    private float timer;

    private DirtItem(int look) => picture = new($"rooms/mud-{1 + look % 3}") { Style = PictureStyle.Plain };

    /// <summary>0 when it is gone.</summary>
    public int Level { get; private set; }

    /// <param name="look">There are a few shapes, which take turns.</param>
    public static Node Build(float x, float y, int look)
    {
        var item = new DirtItem(look);
        item.dirtImage.Add(item.picture);
        item.smear.Add(item.dirtImage);
        var node = new Node("DirtItem", x, y) { item, item.col, item.smear };
        node.Scale = PetScene.Pixel;
        return node.Hidden();
    }

    /// <summary>From now on it moves with the jelly on which it lies.</summary>
    public void RideOn(Slimer slimer) =>
        slimer.AddExternalChild(new ChildSlime(Node, Slimer.VertexBelow(Node.Position), 1, allow3dRotation: false, Node.Position.Z, 0, noStretch: true), startDelta: true);

    /// <summary>It never looks the same twice.</summary>
    public override void Add()
    {
        dirtImage.Angle = 360 * Stage.Random.NextSingle();
        dirtImage.Scale = SmallestFactor + (LargestFactor - SmallestFactor) * Stage.Random.NextSingle();
        base.Add();
        SetLevel(FullLevel);
    }

    public override void Remove()
    {
        Level = 0;
        base.Remove();
    }

    public void Update()
    {
        timer += Clock.Delta;
        if (timer >= GrowingTime) SetLevel(Level + 1);
    }

    /// <summary>One stroke; true when it was the last.</summary>
    public bool CheckSponge(Shape sponge)
    {
        if (!sponge.Touches(col)) return false;
        smear.Play(Rubbed);
        return !SetLevel(Level - 1);
    }

    /// <summary>False when nothing is left.</summary>
    private bool SetLevel(int level)
    {
        if (level <= 0)
        {
            Remove();
            return false;
        }
        Level = Math.Min(level, FullLevel);
        timer = 0;
        float opacity = Easings.Apply(0, 1, Level, FullLevel, EaseFunc.CubicEaseOut);
        picture.Tint = SKColors.White.WithAlpha((byte)MathF.Round(255 * opacity));
        smear.Scale = LastSize + (1 - LastSize) * (Level - 1) / (FullLevel - 1);
        return true;
    }
}
