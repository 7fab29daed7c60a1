using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Runs a stage in a window on the desktop.</summary>
public sealed class WindowHost : Host
{
    private const int IconSize = 128;

    private readonly GameWindow window;
    private readonly WindowInput input;
    private readonly FramePacer pacer = new();
    private readonly List<PosixSignalRegistration> signals = [];
    private Doorbell? doorbell;
    private bool isPaused;
    private volatile bool isClosing;

    public WindowHost(string title, string dataFolder, bool useOpenGl = true)
        : this(new GameFiles(dataFolder), OpenWindow(title, useOpenGl))
    {
    }

    private WindowHost(GameFiles files, GameWindow window)
        : base(new Screen(window.PixelSize.Width, window.PixelSize.Height), files, SdlPlatform.For(window), Sounds.Heard)
    {
        this.window = window;
        input = new WindowInput(window, Stage);
        Stage.Pictures.IsPatient = false;
        // Being told to end from outside is a closed window, not a lost game.
        foreach (var signal in new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(signal, context => context.Cancel = isClosing = true));
    }

    /// <summary>Shows a picture of the art folder as the window's icon, as soon as it is drawn.</summary>
    public async void WearIcon(string picture)
    {
        var assets = Stage.Assets;
        using var icon = await Task.Run(() => ArtReader.Read(assets, picture).ToBitmap(IconSize));
        if (!isClosing)
            window.Wear(icon);
    }

    /// <summary>Whoever starts the game a second time brings this window to the front instead.</summary>
    /// <param name="heard">Told what the second one was started with.</param>
    public void AnswerDoor(Action<string> heard) => doorbell = new Doorbell(Stage.DataFolder, words =>
    {
        window.AskBack();
        Stage.MainThread.Post(_ => heard(words), null);
    });

    /// <summary>Returns when the window has been closed or the game has ended itself.</summary>
    public void Run()
    {
        HandleEvents();
        pacer.StartAnew();
        ShowFrame(0);
        Log.Message("First frame");
        while (!isClosing && !Stage.IsQuitting)
        {
            HandleEvents();
            if (isPaused)
                WaitInBackground();
            else
                ShowFrame(pacer.WaitForNextFrame(Stage.Clock.TargetFrameRate));
        }
        // Saving takes a moment that nobody needs to watch.
        window.Hide();
        Pause(true);
    }

    private void ShowFrame(float seconds)
    {
        var (width, height) = window.PixelSize;
        Stage.Screen.Resize(width, height);
        window.Shaking.Step(seconds);
        Stage.Step(seconds);
        input.FollowTextFields();
        window.Show(Stage.Renderer);
    }

    public override SKImage TakePicture() => window.TakePicture(Stage.Renderer);

    public override void Dispose()
    {
        doorbell?.Dispose();
        base.Dispose();
        foreach (var signal in signals)
            signal.Dispose();
        window.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static GameWindow OpenWindow(string title, bool useOpenGl)
    {
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        // A mouse is a mouse and a finger a finger: neither reports the other's work a second time.
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_APP_ID, title);
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoScreenException($"There is no screen to open a window on: {SDL_GetError()}");
        XErrors.Survive();
        return new GameWindow(title, useOpenGl);
    }

    private unsafe void HandleEvents()
    {
        window.ComeBackIfAsked();
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    isClosing = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                    Pause(true);
                    break;
                // Some desktops only tell of the focus when a note has brought the window back.
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                    Pause(false);
                    break;
                default:
                    input.Handle(e);
                    break;
            }
        }
    }

    private void Pause(bool shouldPause)
    {
        if (shouldPause == isPaused)
            return;
        isPaused = shouldPause;
        input.LetMouseGo();
        Stage.Pause(shouldPause);
        pacer.StartAnew();
    }

    /// <summary>Sleeps until something happens, and looks up now and then whether the game was told to end.</summary>
    private static unsafe void WaitInBackground() => SDL_WaitEventTimeout(null, 250);
}
