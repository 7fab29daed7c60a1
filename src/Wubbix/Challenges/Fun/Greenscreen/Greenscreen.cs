using SkiaSharp;
using Wubbix.Ads;

namespace Wubbix.Challenges;

/// <summary>The slime wears a picture of the player's own, to be squished.</summary>
public sealed class Greenscreen : FunMode, IUpdated
{
    /// <summary>The names are sent to analytics as they stand.</summary>
    public enum State
    {
        Inactive = 0,
        Init = 1,

        /// <summary>The device keeps the player's pictures from the game.</summary>
        PermissionDenied = 2,
        Loading = 3,
        Loaded = 4,
    }

    // Whoever has waited so long may leave.
    private const float PatienceSeconds = 3;

    private readonly GreenscreenPanel panel;
    private JellyFace face = null!;
    private State state;
    private bool isWorn;
    private double stateStartTime;

    // When the picture was put on.
    private double startTime;

    public Greenscreen() => panel = new(this);

    /// <summary>None before the main scene is there.</summary>
    public static Greenscreen? Instance => Stage.Current.Scenes.Get<Greenscreen>();

    public State CurrentState => state;
    public override Node MainPanel => panel.Node;
    protected override string ScreenName => "FunGreenscreen";

    public void OnSelectClick() => _ = PickPicture();

    /// <summary>Leads to where the player can open up the pictures.</summary>
    public void OnOpenSettings()
    {
        string folder = Path.GetDirectoryName(Stage.Platform.PicturesFolder) ?? PictureFolder.Place;
        if (!Stage.Platform.Links.OpenFolder(folder)) InAppMessage.Show("Look here:\n" + folder);
    }

    /// <summary>The picture may still come, and is ignored then.</summary>
    public void OnCancelPicking() => SetGreenscreen(null);

    /// <summary>With a picture on the slime, the player gets a photo of it.</summary>
    public void OnClose()
    {
        AppManager.CrashlyticsLog("Closing green screen");
        bool isShown = state == State.Loaded;
        AppManager.AnalyticsEvent("GreenscreenClose", new() { ["state"] = state.ToString(), ["duration"] = isShown ? (float)(Clock.Time - startTime) : 0 }, sendCountEvent: true);
        if (isShown)
        {
            Finish();
            FunDonePanel.Instance!.RenderAndShow(FunDonePanel.FunGame.greenscreen, GoHome);
        }
        else OnCancel();
    }

    /// <summary>Without a photo.</summary>
    public void OnCancel()
    {
        Finish();
        GoHome();
    }

    /// <param name="picture">None leads back: to the one that is worn, or to where one is chosen.</param>
    public void SetGreenscreen(SKBitmap? picture)
    {
        AppManager.CrashlyticsLog("Setting Greenscreen texture");
        if (state == State.Inactive) return;
        if (picture is null)
        {
            SetState(isWorn ? State.Loaded : State.Init);
            return;
        }
        isWorn = true;
        Slimer.ChangeSlime("__greenscreen");
        var screen = Stage.Screen;
        Slimer.Wear(PictureFitting.LayOver(Slimer.Material!.MainTexture!, PictureFitting.Widen(picture, (float)screen.Width / screen.Height)));
        SetState(State.Loaded);
        startTime = Clock.Time;
        FingerPanel.Instance?.StirSample(2);
        AppManager.AnalyticsEvent("GreenscreenLoad");
    }

    public void Update()
    {
        if (state == State.Loading) panel.WorkingCloseBtn.Active = !panel.Picker.IsLive && Clock.Time - stateStartTime > PatienceSeconds;
    }

    protected override void OnCreate() => face = new(Slimer);

    protected override void Begin()
    {
        AppManager.CrashlyticsLog("Init greenscreen");
        AppTimer.Instance.Start(TimerSection.greenscreenTime);
        isWorn = false;
        SetState(State.Init);
        AdManager.ShowIfAvailable(AdFlow.BannerFun);
        AppManager.AnalyticsEvent("GreenscreenInit");
    }

    protected override void GiveBack() => face.Node.Active = false;

    private async Task PickPicture()
    {
        if (state is State.Inactive or State.Loading) return;
        SetState(State.Loading);
        AppManager.CrashlyticsLog("Greenscreen loading image");
        var began = stateStartTime;
        string? path = await ChooseFile();
        var picture = path is null ? null : await Task.Run(() => PictureFitting.Read(path));
        // The player may have gone on meanwhile.
        if (state != State.Loading || stateStartTime != began) return;
        if (path is not null && picture is null) InAppMessage.Show("This picture can't be opened");
        SetGreenscreen(picture);
    }

    private async Task<string?> ChooseFile()
    {
        var choice = await Stage.Platform.FileDialogs.Open(PictureFitting.FileType);
        if (choice.IsSupported) return choice.Path;
        if (PicturePicker.HasPictures) return await panel.Picker.Pick();
        if (CheckIfPermissionDenied(PicturePicker.IsForbidden)) return null;
        InAppMessage.Show($"Put a picture here first:\n{Path.GetDirectoryName(PictureFolder.Place)}");
        return null;
    }

    /// <param name="isDenied">Whether the game may not look at the player's pictures.</param>
    public bool CheckIfPermissionDenied(bool isDenied)
    {
        AppManager.CrashlyticsLog($"Greenscreen permission denied: {isDenied}");
        if (isDenied) SetState(State.PermissionDenied);
        return isDenied;
    }

    private void Finish()
    {
        AppManager.CrashlyticsLog("Finalizing greenscreen");
        Stop();
        SetState(State.Inactive);
    }

    private void SetState(State next)
    {
        AppManager.CrashlyticsLog($"Setting greenscreen state: {next}");
        if (next == state && state != State.Inactive)
        {
            Log.Warning($"New state is equal to old one: {next}");
            return;
        }
        (state, stateStartTime) = (next, Clock.Time);
        panel.WorkingPanel.Active = next is State.Init or State.PermissionDenied or State.Loading;
        panel.Waiting.Active = next == State.Loading;
        panel.WorkingCloseBtn.Active = false;
        panel.GreenScreenUI.Active = next == State.Loaded;
        panel.ShowInstructions(next == State.Init);
        panel.ShowNoPermission(next == State.PermissionDenied);
        if (next != State.Inactive) face.Node.Active = next != State.Loaded;
    }
}
