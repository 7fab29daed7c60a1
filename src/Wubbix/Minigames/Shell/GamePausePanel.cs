/*
 * Builds the pause panel and routes its two ways out. Play on ends in Hide, which tells the opener
 * through OnPauseEnd. Go home ends in OnQuit, which hides the panel and then hands over to the
 * running game's OnCancel. Build wires the buttons and switches once, while Show sets for each
 * opening whether there is a game to leave.
 */
namespace Wubbix.Minigames;

/// <summary>The game rests, and so does the pet: the switches for music and sounds, the way on and the way home.</summary>
public sealed class GamePausePanel : Panel
{
    private const float Top = 520, Height = 324;

    /// <summary>
    /// One loop takes 2.2 seconds: a letter fades in by .5, stays until 1.7 and is gone at 2.2,
    /// drifting from -8 to 16 meanwhile.
    /// </summary>
    private static readonly Clip Rising = new Clip().Opacity(0, 0).Y(0, -8).Opacity(.5f, 1).Opacity(1.7f, 1).Y(2.2f, 16, EaseFunc.Linear).Opacity(2.2f, 0).Loop();

    private readonly AudioMusicToggles toggles;
    private bool inDressup;

    private GamePausePanel(AudioMusicToggles toggles) => this.toggles = toggles;

    /// <summary>Called whenever the panel goes away.</summary>
    public Action? OnPauseEnd { get; set; }

    public static Node Build()
    {
        // The rows need callbacks and the toggles need nodes from the rows, so the lambdas capture
        // this variable while it is still null. They read it only when they run, and it is
        // assigned before Build returns.
        AudioMusicToggles toggles = null!;
        var look = new PopupLook("Pause", Top, Height) { Width = 480, RibbonWidth = 300, PetMood = "asleep", BehindPet = BuildSnore() };
        var music = SwitchRow.Build("Music", "MusicOff", look.At(300, 112, 400, 82), "icons/note-plum", "Music", () => toggles.OnToggleMusic());
        var sfx = SwitchRow.Build("Sounds", "SfxOff", look.At(300, 208, 400, 82), "icons/speaker", "Sounds", () => toggles.OnToggleSFX());
        toggles = new(music.Find("MusicOff")!, sfx.Find("SfxOff")!);
        var panel = new GamePausePanel(toggles);
        var playOn = PaperButton.Primary("PlayOnButton", look.At(300, Height, 290, 86), "Play on", panel.Hide);
        playOn.Add(new AndroidBackHandler());
        var node = PopupFrame.Build("GamePausePanel", look, panel, music, sfx, playOn, PaperButton.Secondary("QuitButton", look.At(300, Height + 108, 220, 68), "Go home", panel.OnQuit));
        node.Add(toggles);
        node.Add(new HoldsGame());
        return node;
    }

    /// <param name="inDressup">Shown over the dress room, which has no game to leave.</param>
    public void Show(bool inDressup)
    {
        this.inDressup = inDressup;
        Show();
        toggles.Refresh();
    }

    public override void Hide()
    {
        // Without this check, hiding a panel that is already closed would call OnPauseEnd again.
        if (!Node.Active) return;
        base.Hide();
        OnPauseEnd?.Invoke();
    }

    /// <summary>The player wants to leave the game, from here or from its display.</summary>
    public void OnQuit()
    {
        // Closing comes first, so OnPauseEnd has run before the game puts its own question on the
        // screen.
        Hide();
        if (!inDressup) AppManager.CurrentGame?.OnCancel();
    }

    private static Node BuildSnore()
    {
        var snore = new Node("Snore", Rect.Centre(0, 0));
        float after = 0;
        // The delay grows by .35 with each letter, so they begin to rise at .35, .7 and 1.05, each
        // larger than the one before.
        foreach (var (x, y, size) in ((float, float, float)[])[(152, 109, 26), (190, 155, 34), (236, 209, 44)])
        {
            snore.Add(new Node("Z", Rect.Centre(size, size).Shift(x, y))
            {
                new Animator(new Choreography().Start("Wait", new Clip().Opacity(0, 0)).Then("Rise", after += .35f).State("Rise", Rising)),
                new Label("z", new TextStyle(size) { Weight = 150, Color = Palette.Paper, Outline = Palette.DeepPlum, OutlineWidth = 120 }),
            });
        }
        return snore;
    }
}
