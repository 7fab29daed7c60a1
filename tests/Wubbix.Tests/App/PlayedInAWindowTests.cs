namespace Wubbix.Tests.App;

/// <summary>Starts the game as a player does, on a real screen with a real pointer.</summary>
public sealed class PlayedInAWindowTests : IDisposable
{
    private const int Watched = 60;

    /// <summary>The game may have to be built first.</summary>
    private static readonly TimeSpan PatienceForWindow = TimeSpan.FromMinutes(5);

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly string folder = Directory.CreateTempSubdirectory("played").FullName;
    private readonly Desktop desktop;
    private PlayedGame game = null!;
    private nint window;

    public PlayedInAWindowTests()
    {
        Assert.SkipUnless(Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }, "There is no screen; ./test brings one.");
        desktop = new();
    }

    public void Dispose()
    {
        game?.Dispose();
        desktop?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ANewcomerAnswersTheQuestionsAndMeetsThePet()
    {
        Open();
        Until("GatePanelYear", (484, 850), (300, 1160));
        // Only grown-ups are asked about ads.
        Until("GatePanelApprove", (188, 846));
        Until("OnboardingTouchForEyes", (300, 700));
        Until("OnboardingTouchForMouth", (300, 620));
        Until("OnboardingFirstPlay", (300, 720));
        Close();
    }

    [Fact]
    public void AnOldFriendStrokesTheSlime()
    {
        SkipTheFirstSteps();
        Open();
        // Nothing but slime there, between the pet's face and the menu.
        var (x, y) = OnScreen(300, 867);
        byte[] untouched = [];
        game.WaitUntil("the slime lies still", () =>
        {
            untouched = desktop.Look(x, y, Watched);
            Thread.Sleep(200);
            return Difference(untouched, desktop.Look(x, y, Watched)) < .5;
        }, Patience);

        desktop.MovePointer(x, y);
        desktop.HoldButton(true);
        // To and fro: a slow machine may see a single stroke as no movement at all.
        int strokes = 0;
        game.WaitUntil("the picture changes where it was pressed", () =>
        {
            var (toX, _) = OnScreen(300 + Math.Abs(strokes++ % 40 - 20) * 7.5f, 0);
            desktop.MovePointer(toX, y);
            return Difference(untouched, desktop.Look(x, y, Watched)) > 5;
        }, Patience);
        desktop.HoldButton(false);
        Close();
        using var saved = new Preferences(Path.Combine(folder, Host.PreferencesFile));
        Assert.True(saved.Has("lastSessionTime"));
    }

    private void Open()
    {
        game = new(folder);
        game.WaitUntil("the window opens", () => (window = desktop.FindWindow(Game.Name) ?? 0) != 0, PatienceForWindow);
        var place = desktop.PlaceOf(window);
        Assert.Equal(600 / 1300.0, (double)place.Width / place.Height, .01);
        game.WaitFor(": Ready", Patience);
    }

    /// <summary>Clicks at points of the drawing board until the log tells what came of it.</summary>
    private void Until(string words, params (float X, float Y)[] points) => game.WaitFor(words, Patience, () =>
    {
        foreach (var (x, y) in points)
        {
            var at = OnScreen(x, y);
            desktop.MovePointer(at.X, at.Y);
            desktop.HoldButton(true);
            Thread.Sleep(50);
            desktop.HoldButton(false);
            Thread.Sleep(200);
        }
    });

    private void Close()
    {
        desktop.PressClose(window);
        Assert.True(game.HasEnded(Patience), "The game goes on after its window was closed.");
        Assert.Equal(0, game.ExitCode);
        Assert.DoesNotContain(" Error: ", game.Log);
    }

    private (int X, int Y) OnScreen(float x, float y)
    {
        var place = desktop.PlaceOf(window);
        float scale = place.Width / Canvas.BoardWidth;
        return (place.X + (int)(x * scale), place.Y + (int)(y * scale));
    }

    /// <summary>The player has been here before, and said how old they are: the slime lies open at once.</summary>
    private void SkipTheFirstSteps()
    {
        using var preferences = new Preferences(Path.Combine(folder, Host.PreferencesFile));
        preferences.SetInt("onboarding.state", (int)PetOnboardingState.Done);
        foreach (string answer in (string[])["BirthYear", "GateApproved"]) preferences.SetInt(answer, 1980);
    }

    /// <summary>Average over all colour values, 0..255.</summary>
    private static double Difference(byte[] a, byte[] b) => a.Zip(b, (one, other) => Math.Abs(one - other)).Average();
}
