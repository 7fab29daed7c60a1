/*
 * Builds a bar's nodes and holds the animations that the rest of PetjumpBar triggers. The type
 * picks the obstacle in the constructor, and in Build the picture, the drops and the order in
 * which they are stacked. The outer node carries the component and keeps the bar's height, while
 * barObject inside it slides sideways. Clips find their nodes by the names Whole and Picture, so
 * these must match the names given in Build and BuildPicture.
 */
namespace Wubbix.Minigames;

public sealed partial class PetjumpBar
{
    private const string WAIT = "Wait", APPEAR = "Appear", DISAPPEAR = "Disappear", RESET = "Reset", SHRINK = "Shrink", LANDED = "Landed", SHAKING = "Shaking";

    /// <summary>Board units; the pet stands a little above the bar's middle.</summary>
    private const float HalfWidth = 75, FootHeight = 14;

    /// <summary>Seconds until a bar has melted under the pet.</summary>
    private const float Melting = 3;

    /// <summary>
    /// Landing moves Whole while melting and shaking move Picture, in layers of their own, so a bar
    /// can dip and melt at once. Melting takes 2.25 of its 3 seconds to get down to 42 % of the
    /// height, fades from 2.7 on, and its cue at 3 calls ThinningDone, which hits a pet that still
    /// stands there.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(WAIT, new Clip().Of("Whole").Hide())
        .On(WAIT)
        .On(APPEAR, new Clip().Of("Whole").Show().Scale(0, 0).Scale(.2f, 1.12f, EaseFunc.QuadraticEaseOut).Scale(.3f, 1))
        .On(DISAPPEAR, new Clip().Of("Whole").Scale(.06f, 1.06f).Scale(.22f, 0, EaseFunc.QuadraticEaseIn).Hide(.22f))
        .Layer("Weight").On(LANDED, new Clip().Of("Whole").Y(.06f, -10, EaseFunc.QuadraticEaseOut).Y(.18f, 4).Y(.28f, 0))
        .Layer("Melting").Start(RESET).On(RESET)
        .On(SHRINK, new Clip().Of("Picture")
            .ScaleY(.2f, .94f).ScaleY(Melting * .75f, .42f, EaseFunc.Linear).ScaleX(Melting * .75f, .9f, EaseFunc.Linear)
            .ScaleY(Melting, .1f, EaseFunc.QuadraticEaseIn).ScaleX(Melting, .5f, EaseFunc.QuadraticEaseIn).Opacity(Melting * .9f, 1).Opacity(Melting, 0)
            .Cue(nameof(ThinningDone), Melting))
        .Layer("Shaking").While(SHAKING, new Clip().Of("Picture").X(.03f, 2).X(.06f, -2).X(.09f, 1).X(.12f, 0).Y(.04f, -1.5f).Y(.08f, 1).Y(.12f, 0).Loop());

    private readonly Animator animator = new(Moves);
    private readonly Particles drops = new("melting-drops");
    /// <summary>
    /// Null for a type that carries none; Face and UpdateCanon count on it being there.
    /// </summary>
    private readonly PetjumpObstacle? obstacle;
    private readonly Node barObject = new("BarObject", Rect.Centre(2 * HalfWidth, 32));

    private PetjumpBar(PetjumpObstacleType type)
    {
        ObstacleType = type;
        obstacle = PetjumpObstacle.Build(type);
    }

    /// <param name="type">Decides how the bar looks and what stands on it.</param>
    public static PetjumpBar Build(PetjumpObstacleType type)
    {
        var bar = new PetjumpBar(type);
        var whole = new Node("Whole", Rect.Fill());
        // A fence stands behind the bar's edge, the others on it.
        if (type == PetjumpObstacleType.Fence) whole.Add(bar.obstacle!.Node);
        whole.Add(BuildPicture(type));
        if (type == PetjumpObstacleType.ThinningBar) whole.Add(new Node("Drops", Rect.Centre(0, 0).Shift(0, -10)) { bar.drops });
        if (bar.obstacle is { } obstacle && type != PetjumpObstacleType.Fence) whole.Add(obstacle.Node);
        bar.barObject.Add(whole);
        _ = new Node("Bar", Rect.Centre(0, 0)) { bar, bar.animator, bar.barObject };
        return bar;
    }

    /// <summary>Held by the upper edge, where the pet stands.</summary>
    private static Node BuildPicture(PetjumpObstacleType type)
    {
        var (art, width, height) = type switch
        {
            PetjumpObstacleType.ThinningBar => ("bar-melting", 150, 44),
            PetjumpObstacleType.ShakingBar => ("bar-shaking", 190, 32),
            _ => ("bar", 150, 32),
        };
        // Pivot and shift hold the upper edge 16 above the bar's middle, so melting shrinks the
        // picture from below, and the 44 high one only reaches further down.
        return new("Picture", Rect.Centre(width, height).PivotAt(.5f, 1).Shift(0, 16)) { new Image("minigames/jump/" + art) { Style = PictureStyle.WithEdge(5, width) } };
    }
}
