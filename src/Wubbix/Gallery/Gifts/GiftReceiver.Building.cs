/*
 * Builds the panel in which a gift is received and plays its three scenes. ShowClosed drops the
 * wrapped gift onto the pet and offers the open button, ShowLoading lets it tremble while the
 * slime is unpacked, and ShowOpened bursts the box and raises the jar. The other half of the class
 * decides when each is played, and ShowOpened comes last, after the slime is saved. The open
 * button is more than a picture: while it is active, the gift counts as unopened, and
 * OnOpenGiftClick and OnCancel both rely on that.
 */
namespace Wubbix.Gallery;

/// <summary>A gift drops onto the pet's head; the slime rises out of it in its jar.</summary>
public sealed partial class GiftReceiver
{
    private const float HillTop = 830, OpenSize = .8f, JarWidth = 440, JarUp = 440;

    /// <summary>Seconds.</summary>
    private const float GiftFalls = .4f, LidGoes = .3f, GemsFly = 1.8f;

    /// <summary>
    /// Falls from 1000 above and straightens from a tilt of -8 on the way, landing at GiftFalls.
    /// The squash after it ends at .4 + .3 = .7 s.
    /// </summary>
    private static readonly Clip Drops = new Clip()
        .Scale(0, 1).Y(0, 1000).Y(GiftFalls, 0, EaseFunc.QuadraticEaseIn).Turn(0, -8).Turn(GiftFalls, 0)
        .ScaleX(GiftFalls, .95f).ScaleY(GiftFalls, 1.06f).ScaleX(GiftFalls + .08f, 1.08f).ScaleY(GiftFalls + .08f, .88f).ScaleX(GiftFalls + .3f, 1).ScaleY(GiftFalls + .3f, 1);

    /// <summary>
    /// One shake lasts .18 s and ends upright, so that it can repeat without a jerk.
    /// </summary>
    private static readonly Clip Trembles = new Clip().Turn(.045f, 6).Turn(.135f, -6).Turn(.18f, 0).Loop();

    /// <summary>
    /// Turns the gift upright first, since Trembles may have left it tilted. It is pressed down
    /// until .12 s, shoots up to 1.1 * .8 = .88 and settles at OpenSize.
    /// </summary>
    private static readonly Clip Bursts = new Clip()
        .Turn(.05f, 0).ScaleY(.12f, .84f).ScaleX(.12f, 1.08f).ScaleY(.24f, 1.1f * OpenSize, EaseFunc.CubicEaseOut).ScaleX(.24f, .95f * OpenSize)
        .ScaleY(.42f, OpenSize).ScaleX(.42f, OpenSize);

    /// <summary>
    /// Leaves at .12 s, when Bursts has the box pressed flattest, and is up by .42 s. A turn of
    /// -382 is one whole turn and 22 degrees more.
    /// </summary>
    private static readonly Clip LidFlies = new Clip()
        .X(.12f, 0).X(.12f + LidGoes, 250, EaseFunc.SineEaseOut).Y(.12f, 0).Y(.12f + LidGoes, 560, EaseFunc.CubicEaseOut).Turn(.12f, 0).Turn(.12f + LidGoes, -382)
        .Scale(.12f, 1).Scale(.12f + LidGoes, .5f).Y(.6f + LidGoes, 530, EaseFunc.SineEaseInOut);

    /// <summary>
    /// Heights count from the jar's resting place, JarUp above the middle of the box, so -440 + 60
    /// = -380 starts it low in the box. It overshoots by 30, rests at .6 s and then bobs between 0
    /// and 10, beginning and ending at 0 to loop smoothly.
    /// </summary>
    private static readonly Clip JarRises = new Clip()
        .Scale(0, .5f).Y(0, -JarUp + 60).Opacity(0, 0).Opacity(.14f, 1, Ease.Hold).Y(.14f, -JarUp + 60).Y(.44f, 30, EaseFunc.CubicEaseOut).Scale(.14f, .5f).Scale(.46f, 1.06f, EaseFunc.CubicEaseOut)
        .Y(.6f, 0).Scale(.6f, 1)
        .Y(1.6f, 10, EaseFunc.SineEaseInOut).Y(2.6f, 0, EaseFunc.SineEaseInOut).Loop(.6f);

    private readonly GiftStage stage = new(new(0xFFFFD36B), new(0xFFFFE59C), HillTop, faceDown: 186, faceSize: .74f);
    private readonly JarView jar = new();
    private readonly GiftTag jarTag = GiftTag.Build(Rect.Bottom(0, 0).PivotAt(.5f, .5f).Shift(12, -14), angle: 4);
    private readonly Particles paperBits = new("celebration");
    private readonly Node jarPlace, dialogPanel, openBoxPanel, openButton;

    public GiftReceiver()
    {
        jarPlace = new("CanisterHolder", Rect.Centre(JarWidth, JarWidth * JarView.Height / JarView.Width).Shift(0, JarUp)) { jar, new Button(OnOpenCan), new ButtonSound("JarLid"), jarTag.Node };
        stage.Box.Inside.Add(jarPlace);
        openButton = PaperButton.Primary("OpenButton", Rect.OnBoard(300, 1206, 300, 92), "Open it!", OnOpenGiftClick);
        dialogPanel = new("DialogPanel", Rect.Fill())
        {
            new Node("Ribbon", Rect.OnBoard(300, 268, 400, 78)) { new Paper(PaperStyle.Ribbon), new Node("Text", Rect.Fill(12, 0, 12, 8)) { new Label("A gift for you!", TextStyle.Ribbon) } },
        };
        openBoxPanel = new("OpenBoxPanel", Rect.Fill()) { PaperButton.Primary("PlayButton", Rect.OnBoard(300, 1206, 300, 92), "Hello, you!", OnClose) };
        MainPanel = new Node("GiftRecievePanel", Rect.Fill())
        {
            new ModalPanel(), stage.Node, new Node("PaperBits", Rect.OnBoard(300, 560, 0, 0)) { paperBits }, dialogPanel, openButton, openBoxPanel,
            PaperButton.Close(Rect.At(System.Numerics.Vector2.One, 66, 66).PivotAt(.5f, .5f).Shift(-48, -66), OnCancel),
        }.Hidden();
    }

    /// <summary>Everything that is seen; it belongs on the game's canvas.</summary>
    public Node MainPanel { get; }

    /// <summary>
    /// Needs gift to be set, which Init does before it lets this run.
    /// </summary>
    private void ShowClosed()
    {
        IsActive = true;
        // Leaving before the gift is opened must not send gems flying. Keep sets this once the
        // slime is saved.
        hasGems = false;
        (stage.Box.BoxColor, stage.Box.RibbonColor) = (gift!.BoxColor, gift.RibbonColor);
        // Both tags carry the label, because the box's tag is hidden when the box bursts and the
        // jar's tag takes over.
        stage.Tag.Text = jarTag.Text = gift.Label;
        jarPlace.Active = openBoxPanel.Active = false;
        dialogPanel.Active = openButton.Active = MainPanel.Active = true;
        Economics.Instance.InfoPanelShow(isActive: true);
        AppManager.SetAnalyticsScreen("GiftReceive", "Gift");
        stage.Gift.Play(Drops);
        // The title follows at .4 + .2 = .6 s and the button at .9 s, both after the landing.
        dialogPanel.Play(Motions.SlapOnAfter(GiftFalls + .2f));
        openButton.Play(Motions.SlapOnAfter(GiftFalls + .5f));
        Run(stage.Land(GiftFalls, "surprised", "eager"));
    }

    private void ShowLoading()
    {
        // With the button gone, a second tap can't start another load, and the cross no longer
        // lets the same link come again.
        dialogPanel.Active = openButton.Active = false;
        stage.Gift.Play(Trembles);
        stage.Pet.Mood = "eager";
    }

    private IEnumerator<Wait> ShowOpened()
    {
        // Keep has set received by now, and the jar gets its slime while it is still hidden.
        jar.Slime = received.Name;
        yield return Wait.Seconds(.4f);
        stage.Tag.Node.Active = false;
        stage.Gift.Play(Bursts);
        stage.Box.Lid.Play(LidFlies);
        jarPlace.Active = true;
        jarPlace.Play(JarRises);
        AudioManager.Instance.Play("ChestOpen");
        yield return Wait.Seconds(.2f);
        stage.Pet.Interest = jarPlace;
        stage.Pet.Mood = "wow";
        stage.Pet.Dip();
        paperBits.Play();
        yield return Wait.Seconds(.4f);
        AudioManager.Instance.Play("NewSlime");
        if (jarTag.Node.Active) jarTag.Swing();
        stage.Pet.Mood = "joy";
        // Comes last, 1 s after the start (.4 + .2 + .4). Its button calls OnClose, which turns
        // the pet into the received slime.
        openBoxPanel.Appear();
    }
}
