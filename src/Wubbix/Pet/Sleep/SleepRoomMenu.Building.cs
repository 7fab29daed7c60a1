using SkiaSharp;
using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The bed, the lamp and the night.</summary>
public sealed partial class SleepRoomMenu
{
    private const string SLEEPING = "Sleeping", AWAKE = "Awake", GO_SLEEP = "GoSleep", WAKE_UP = "WakeUp";
    private const string LIGHT_OFF = "LightSwitchOff", LIGHT_ON = "LightSwitchOn", CTA = "CTA";

    /// <summary>The stars on the blanket have to wait for it.</summary>
    private static readonly Clip ShineLater = new Clip().Opacity(0, 0).Opacity(.45f, 0).Opacity(.75f, 1);

    /// <summary>How far the blanket lies down when the pet is up.</summary>
    private const float Folded = -152;

    /// <summary>It is also night where a banner or a notch keeps the room away from the edge.</summary>
    private const float BeyondRoom = 400;

    private static readonly SKColor Moonshine = new(0xFFE2A8FF), Lamplight = new(0xFFFFF2B8), StarLight = new(0xFFFFE27A);

    private static readonly (float X, float Y, float Size, float Turn)[] GlowStars =
        [(150, 322, 30, -10), (236, 238, 20, 14), (352, 206, 26, -6), (470, 330, 34, 12), (420, 262, 16, 0), (60, 420, 22, 8), (548, 430, 20, -14), (300, 330, 16, 10)];

    private static readonly Choreography BedMoves = new Choreography()
        .Start(SLEEPING, new Clip().Of("Blanket").Y(0, 0))
        .On(SLEEPING)
        .On(AWAKE, new Clip().Of("Blanket").Y(0, Folded))
        .On(GO_SLEEP, new Clip().Of("Blanket").Y(0, Folded).Y(.5f, 0, EaseFunc.BackEaseOut))
        .On(WAKE_UP, new Clip().Of("Blanket").Y(0, 0).Y(.4f, Folded, EaseFunc.CubicEaseInOut));

    private static readonly Choreography LampMoves = new Choreography()
        .Start(LIGHT_ON, new Clip().Of("On").Show().Of("Off").Hide().Of("Lamplight").Opacity(.3f, 1).Of("MoonGlow").Opacity(.2f, 0))
        .On(LIGHT_ON)
        .On(LIGHT_OFF, new Clip().Of("On").Hide().Of("Off").Show().Of("Lamplight").Opacity(.1f, 0).Of("MoonGlow").Opacity(.4f, 1))
        .Layer("Nudge").On(CTA, new Clip().Of("Lamp").Turn(.1f, 7).Turn(.25f, -7).Turn(.4f, 6).Turn(.55f, -4).Turn(.7f, 0).Scale(.15f, 1.08f).Scale(.7f, 1)).Then("Idle");

    private readonly Animator bed = new(BedMoves) { KeepsState = true }, lamp = new(LampMoves) { KeepsState = true };
    private readonly NightOverlay nightOverlay = new();
    private readonly Node glowStars = new("GlowStars", Rect.Fill());

    /// <summary>Brown wood would look grey in the blue of the night.</summary>
    private readonly Fade rosyWood = new() { Opacity = 0 };

    private readonly Node blanketStars = new("BlanketStars", Rect.OnBoard(300, 1150, 2400, 600).FromBelow()) { new Image("rooms/blanket-stars") { Style = PictureStyle.Plain } };

    private readonly Node energyDrink = EnergyDrink.Build();
    private readonly Node loveButton, sheepButton, customizeButtonHolder;
    private readonly CountBadge countNew = CountBadge.Build(Rect.Centre(30, 30).Shift(48, 44));

    private SleepRoomMenu()
    {
        loveButton = BuildButton("LoveButton", 520, "icons/love", "Cuddle", TryUseLove);
        sheepButton = BuildButton("SheepButton", 526, null, "Count sheep", OnSheep);
        sheepButton.Add(SheepItem.Build(112));
        customizeButtonHolder = BuildButton("CustomizeButtonHolder", 380, "accessories/bow", "Dress up", OnCustomize);
        customizeButtonHolder.Add(countNew.Node);
        foreach (var (x, y, size, turn) in GlowStars) glowStars.Add(BuildStar(x, y, size, turn));
        glowStars.Add(blanketStars);
        glowStars.Add(new Node("Snore") { new GlowingSnore() });
        LampButton = new("LampButton", Rect.OnBoard(92, 1022, 150, 172).FromBelow())
        {
            lamp, new Button(OnLamp),
            Glow("Lamplight", Lamplight, 660, 92), Glow("MoonGlow", Moonshine, 440, 22),
            new Node("Lamp", Rect.Bottom(172, 172))
            {
                new Node("On", Rect.Fill()) { new Image("tools/lamp") },
                new Node("Off", Rect.Fill()) { new Image("tools/lamp-off") },
            },
            new Node("FingerPos", Rect.Top(0, 0)),
        };
    }

    /// <summary>Puts the pet to bed and wakes it.</summary>
    public Node LampButton { get; }

    public static Node Build()
    {
        var menu = new SleepRoomMenu();
        return new("SleepRoomMenu", Rect.Fill())
        {
            menu,
            new Node("SleepingBed", Rect.Fill())
            {
                menu.bed,
                Furniture("Blanket", "rooms/blanket", 300, 1150, 2400, 600), Furniture("Nightstand", "rooms/nightstand", 91.5f, 1211.5f, 183, 237),
                Furniture("NightstandAtNight", "rooms/nightstand-rosy", 91.5f, 1211.5f, 183, 237).With(menu.rosyWood).Node,
            },
            new Node("NightOverlay", Rect.Fill(-BeyondRoom)) { menu.nightOverlay },
            menu.glowStars.Hidden(),
            CrossDreamsManager.Build(),
            menu.LampButton, menu.loveButton, menu.sheepButton, menu.customizeButtonHolder, menu.energyDrink,
        };
    }

    private static Node BuildButton(string name, float x, string? art, string label, Action press) => new Node(name, Rect.OnBoard(x, 1040, 128, 128).FromBelow())
    {
        new Image(art), new Button(press), new ButtonSound(),
        new Node("Label", Rect.Bottom(180, 24).Shift(0, -22)) { new Label(label, TextStyle.OnJelly) },
    }.Hidden();

    private static Node Furniture(string name, string art, float x, float y, float width, float height) => new(name, Rect.OnBoard(x, y, width, height).FromBelow())
    {
        new Image(art) { Style = PictureStyle.WithEdge(6, Math.Max(width, height)) },
    };

    private static Node Glow(string name, SKColor color, float size, float up) => new(name, Rect.Centre(size, size).Shift(0, up))
    {
        new Image("particles/glow") { Style = PictureStyle.Plain, Tint = color.WithAlpha(150) },
    };

    private static Node BuildStar(float x, float y, float size, float turn)
    {
        var star = new Node("Star", Rect.OnBoard(x, y, size, size)) { new Image("particles/star") { Style = PictureStyle.Plain, Tint = StarLight } };
        star.Angle = turn;
        return star;
    }
}
