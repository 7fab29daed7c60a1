/*
 * Builds the jar's nodes and holds its movements, from the shaking of the whole jar to the level
 * and unrest of the drink. Setting the Swirl flag runs Moves, whose cues call the mixing methods
 * at their times, while each food has its own animator for bobbing and blending. Splash gives the
 * drink a push when a food falls in, and Settle, called from every Update, draws level and unrest
 * back to their targets.
 */
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>The jar on its foot. Places count from the middle of the foot on the table.</summary>
public sealed partial class BlenderContent
{
    private const string Glass = "M-126 -446L-101 -146Q-99 -126 -79 -126H79Q99 -126 101 -146L126 -446Z";

    // Height of the drink with no food in it, with one and with two, and how fast it gets there.
    private static readonly float[] Surfaces = [200, 312, 366];
    /// <summary>
    /// Share of the remaining gap closed per second, so movement is quick at first and slows
    /// towards the target.
    /// </summary>
    private const float RisePerSecond = 7, CalmPerSecond = 2.4f;

    private const float FoodSize = 180, ShakeSeconds = 2.5f;

    /// <summary>
    /// The last cue comes exactly when the shaking ends, so both take their time from ShakeSeconds.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().While("Swirl", Shake()
        .Cue(nameof(StartMixSound)).Cue(nameof(StartBlendFoodItems)).Cue(nameof(StartWaterBlend), .4f)
        .Cue(nameof(GotoDrinkMode), ShakeSeconds));

    private static readonly Choreography FoodMoves = new Choreography()
        .Start("Bob", new Clip().Y(0, -3).Y(1, 3).Y(2, -3).Turn(0, -3).Turn(1, 4).Turn(2, -3).Loop())
        .On("Blend", new Clip()
            .Turn(2.1f, 1100, EaseFunc.QuadraticEaseIn).X(.4f, 46).X(.8f, -40).X(1.2f, 34).X(1.6f, -20).X(2, 0)
            .Y(.3f, 40).Y(.7f, -50).Y(1.1f, 40).Y(1.5f, -20).Y(2, 0)
            .Scale(.7f, .95f).Scale(2.1f, .02f, EaseFunc.QuadraticEaseIn));

    private readonly Animator animator = new(Moves);
    private readonly Liquid liquid = new(Glass, 140) { Surface = Surfaces[0] };
    private readonly Particles splash = new("blender-splash");
    private readonly Action onFull, onMixed;

    // Where foods may be dropped, and where they lie then.
    private readonly Node content = new("FoodPosition", Rect.Centre(360, 560).Shift(0, 370));
    /// <summary>
    /// Indexed by the number of foods already in the jar, so there must be as many places as Room
    /// allows.
    /// </summary>
    private readonly Node[] foodPositions = [new("Place1", Rect.Centre(0, 0).Shift(-38, -150)), new("Place2", Rect.Centre(0, 0).Shift(40, -112))];

    private BlenderContent(Action onFull, Action onMixed) => (this.onFull, this.onMixed) = (onFull, onMixed);

    public static BlenderContent Build(Action onFull, Action onMixed)
    {
        var jar = new BlenderContent(onFull, onMixed);
        foreach (var place in jar.foodPositions) jar.content.Add(place);
        // The node needs no variable: the jar is one of its components and is what the caller
        // gets. Drink and foods stand between the back and the front of the glass.
        _ = new Node("Blender", Rect.Centre(0, 0))
        {
            jar, jar.animator,
            Layer("blender/jar-back"),
            new Node("Water", Rect.Centre(0, 0)) { jar.liquid },
            jar.content,
            Layer("blender/jar-front"),
            new Node("JarLid", Rect.Centre(236, 80).Shift(0, 498)) { new Image("blender/lid") { Style = PictureStyle.WithEdge(6, 236) } }.Hidden(),
            new Node("Splash", Rect.Centre(0, 0).Shift(0, 420)) { jar.splash },
        };
        return jar;
    }

    private static Node Layer(string picture) => new("Glass", Rect.Centre(400, 500).Shift(35, 230)) { new Image(picture) { Style = PictureStyle.Plain } };

    private static Node BuildFood(CreateElementFood food)
    {
        var image = new Node("Food", Rect.Centre(FoodSize, FoodSize)) { new Animator(FoodMoves), new Image(food.ButtonImage) };
        image.Scale = DraggableFood.SizeInBlender;
        return image;
    }

    private static Clip Shake()
    {
        const float Beat = 1 / 28f;
        var clip = new Clip();
        // Seventy beats fill the 2.5 seconds. The tilt changes sides on each beat, the height only
        // on every second one: 3, 3, -1, -1. The closing keys bring the jar back upright.
        for (int i = 0; i * Beat < ShakeSeconds; i++) clip.Turn(i * Beat, i % 2 == 0 ? 2.6f : -2.6f).Y(i * Beat, i % 4 < 2 ? 3 : -1);
        return clip.Turn(ShakeSeconds, 0).Y(ShakeSeconds, 0);
    }

    private void Splash(SKColor colour)
    {
        AudioManager.Instance.Play("SlimeSplash");
        splash.StartColour = colour;
        splash.Play();
        // Add has already put the food in the list, so a count of 1 means the first one. With the
        // second, the swirl keeps the colour that Add gave it.
        if (Count() == 1) liquid.SwirlColour = Easings.Blend(colour, SKColors.White, .3f);
        liquid.Unrest = .55f;
    }

    /// <summary>The drink rises to where its foods lift it, and calms down.</summary>
    private void Settle(float seconds)
    {
        // For the first food the gap is 112, so a frame of .02 seconds closes .14 of it and lifts
        // the level from 200 to 215.68. The cap of 1 prevents overshooting in long frames.
        liquid.Surface += (Surfaces[Count()] - liquid.Surface) * MathF.Min(1, RisePerSecond * seconds);
        float unrest = IsBlenderAnimWork() ? 1 : 0;
        liquid.Unrest += (unrest - liquid.Unrest) * MathF.Min(1, CalmPerSecond * seconds);
    }

    /// <summary>Fresh milk for the next drink.</summary>
    private void Rinse()
    {
        liquid.Colour = Palette.Cream;
        // Set directly, or Settle would let the old drink sink slowly into view.
        liquid.Surface = Surfaces[0];
        liquid.Unrest = 0;
    }
}
