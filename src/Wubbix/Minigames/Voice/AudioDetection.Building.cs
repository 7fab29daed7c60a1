/*
 * Builds the screen of a voice game as one node tree: the pet's mouth, a strip with meter and
 * microphone, a slider, a home button, and panels for access and reward. Build creates the game
 * object first, then hands its methods to the button and the access panel. The microphone's look
 * comes from Moves, which picks nodes by name and has one state each for idling, recording and
 * repeating.
 */
namespace Wubbix.Minigames;

public sealed partial class AudioDetection
{
    /// <summary>
    /// The animator knows its states by these names, so whatever switches it must use the same
    /// ones.
    /// </summary>
    private const string IDLE = "Idle", RECORDING = "Recording", REPEATING = "Repeating";

    /// <summary>
    /// The strip is 512 by 100, so a corner radius of 50 is half its height and makes the ends
    /// fully round.
    /// </summary>
    private static readonly PaperStyle Strip = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 50), new Cut(Palette.Cream, Palette.Sand) { Edge = 7, Thickness = 8 }.Floating(8)));
    private static readonly PaperStyle PaleDisc = Disc(Palette.DeepSand, new(0xFFCDA582)), RedDisc = Disc(Palette.Tomato, Palette.DeepTomato);

    /// <summary>
    /// On, Off and RedDisc are names of nodes in Build and must be renamed in both places. Idle,
    /// the microphone swings between -4 and 4 degrees in a loop of 1 second; recording, between -8
    /// and 8 in .44 seconds. Each loop ends at the angle where it began, so it doesn't jump.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .Start(IDLE, Listening(4, .5f))
        .On(IDLE)
        .On(RECORDING, Listening(8, .22f).Of("RedDisc").Show())
        .On(REPEATING, new Clip().Of("On").Hide().Of("Off").Show());

    private readonly Animator microphone = new(Moves);
    private readonly VoiceMeter meter = new();
    private readonly Node mouth = new("Mouth", Rect.OnBoard(300, 640, 0, 0));
    private readonly SliderEaser slider = SliderEaser.Build("StirSlider", Rect.OnBoard(284, 1212, 430, 34).FromBelow(), Palette.Rose, MarkerLook.Heart, MarkerLook.Coins);
    private readonly ClaimRewardPopup claimPopup;
    private readonly MicrophoneAccessPanel accessPanel = new();
    private readonly DebugAudioPanel debugAudioPanel = new();

    /// <summary>
    /// The popup needs this object, which a field initializer can't pass on.
    /// </summary>
    private AudioDetection() => claimPopup = new(this);

    /// <summary>Hidden until the pet is to listen.</summary>
    public static Node Build()
    {
        // Comes first, since the button and the access panel below are given its methods.
        var game = new AudioDetection();
        var home = PaperButton.Round("HomeButton", Rect.At(new(1, 1), 60, 60).PivotAt(.5f, .5f).Shift(-46, -64), PaperStyle.RoundQuiet, "signs/home", game.OnQuit);
        home.Add(new AndroidBackHandler());
        // RedDisc and Off start hidden to agree with the idle state, in which the animator begins.
        return new Node("AudioDetectionPanel", Rect.Fill())
        {
            game, game.mouth, game.debugAudioPanel.Build(),
            new Node("MicrophonePanel", Rect.OnBoard(300, 1062, 512, 100).FromBelow())
            {
                new Paper(Strip), new Node("Meter", Rect.Fill()) { game.meter },
                new Node("Microphone", Rect.Centre(172, 172))
                {
                    game.microphone, new Paper(PaleDisc), new Node("RedDisc", Rect.Fill()) { new Paper(RedDisc) }.Hidden(),
                    new Node("On", Rect.Centre(118, 118).Shift(0, 5)) { new Image("minigames/dance/microphone") },
                    new Node("Off", Rect.Centre(108, 108).Shift(0, 5)) { new Image("minigames/dance/microphone-off") }.Hidden(),
                },
            },
            game.slider.Node, home,
            game.accessPanel.Build(game.TryGetMicrophoneAccess, game.OnQuit), game.claimPopup.Build(),
        }.Hidden();
    }

    /// <summary>The microphone nods, livelier while it hears something.</summary>
    private static Clip Listening(float degrees, float seconds) =>
        new Clip().Of("On").Turn(0, -degrees).Turn(seconds, degrees, EaseFunc.SineEaseInOut).Turn(2 * seconds, -degrees, EaseFunc.SineEaseInOut).Loop();

    /// <summary>
    /// Half the width as radius gives a circle only on a square node: 86 on the microphone's 172.
    /// </summary>
    private static PaperStyle Disc(SkiaSharp.SKColor face, SkiaSharp.SKColor shade) => new(sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Width / 2), new Cut(face, shade) { Edge = 7, Thickness = 8 }.Floating(8));
        // The cream face is 140 wide, which on 172 leaves a coloured rim of about 16, uneven above
        // and below because the face sits 4 off the middle.
        sheet.Fill(Sheet.Round(140, 140, 70, 0, -4), Palette.Cream);
    });
}
