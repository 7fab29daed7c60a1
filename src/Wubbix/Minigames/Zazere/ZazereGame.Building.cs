/*
 * Puts together the scene of the candle-tossing game: its lasting parts are created as fields, and
 * Build joins them into one tree. The arrow's animation finds its dots by name, so the names and
 * the number of dots in Build and BuildArrowMoves have to agree.
 */
namespace Wubbix.Minigames;

public sealed partial class ZazereGame
{
    private const string DISAPPEAR = "Disappear";
    private const float Middle = Canvas.BoardWidth / 2, CakeY = 502, PetTop = 1004;

    /// <summary>The hollow in which a candle stands; down from the highest point of the head.</summary>
    private const float HollowWidth = 62, HollowHeight = 18, HollowDown = 18;

    /// <summary>The pet tosses a candle with its head.</summary>
    private static readonly Clip Flick = new Clip().ScaleY(.05f, .96f).ScaleY(.13f, 1.035f, EaseFunc.QuadraticEaseOut).ScaleY(.26f, 1);

    private static readonly Choreography ArrowMoves = BuildArrowMoves();

    private readonly Node needleSource = new("NeedleSource", Rect.Centre(0, 0).Shift(0, 84)), flight = new("Flight", Rect.Fill());
    private readonly ZazereCylinder zazereCylinder = ZazereCylinder.Build(Middle, CakeY);
    private readonly Animator flightArrow = new(ArrowMoves);
    private readonly Onlooker pet = Onlooker.Build(PetTop);
    private readonly Particles winEffect = new("celebration"), crumbs = new("food-crumbs");
    private readonly Node mouth;

    /// <summary>Leaves only the cake and the pet in the light.</summary>
    public Hider HiderTop { get; } = Hider.Build("HiderTop", HintNote.Build(Rect.OnBoard(Middle, 240, 300, 66), "Tap to toss!", 2));

    public ZazereGame()
    {
        // Made here and not at the field, because a field initializer can't use another instance
        // field such as flight.
        needlesPool = new(flight, ZazereNeedle.Build);
        mouth = new("Mouth", Rect.OnBoard(Middle, PetTop + 246, 0, 0)) { crumbs };
    }

    public Node Build()
    {
        needleSource.Scale = 1.08f;
        var arrow = new Node("FlightArrow", Rect.Fill()) { flightArrow }.Hidden();
        // The dots go from 812 to 732, from the pet towards the cake, and shrink from 12 to 8.
        for (int i = 0; i < 5; i++) arrow.Add(new Node("Dot" + i, Rect.OnBoard(Middle, 812 - 20 * i, 12 - i, 12 - i)) { new Group(), new Image("particles/dot") { Style = PictureStyle.Plain } });
        pet.Node.Add(Hollow.Build(Rect.Top(HollowWidth, HollowHeight).PivotAt(.5f, .5f).Shift(0, -HollowDown), needleSource));
        var stand = new Node("Stand", Rect.Fill()) { new ZazereNeedleSourceFixer { Factor = 40 }, pet.Node, mouth };
        // The order counts: what follows HiderTop lies over it, so the pet and the cake stay in
        // the light.
        return new("ZazereGame", Rect.Fill()) { this, new TouchArea(), HiderTop.Node, arrow, stand, zazereCylinder.Node, flight, new Node("WinEffect", Rect.OnBoard(Middle, PetTop, 0, 0)) { winEffect } };
    }

    /// <summary>The dots run towards the cake.</summary>
    private static Choreography BuildArrowMoves()
    {
        var run = new Clip().Lasting(1);
        // Each dot brightens .12 seconds after the one before: the first is full at .2, the fifth
        // at .68 and dim again by .9. All thus begin and end the second at .45, and the loop shows
        // no jump.
        for (int i = 0; i < 5; i++) run.Of("Dot" + i).Opacity(0, .45f).Opacity(.1f + .12f * i, .45f).Opacity(.2f + .12f * i, 1).Opacity(.42f + .12f * i, .45f);
        var leave = new Clip();
        for (int i = 0; i < 5; i++) leave.Of("Dot" + i).Opacity(.2f, 0);
        return new Choreography().Start("Run", run.Loop()).On(DISAPPEAR, leave.ThenHide());
    }
}
