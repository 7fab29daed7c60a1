using System.Diagnostics;

namespace Wubbix.Tests.App;

/// <summary>Starts the built game as a player does, on a real screen with a real pointer.</summary>
public sealed class PlayedInAWindowTests : IDisposable
{
    private const int Watched = 60;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly string folder = Directory.CreateTempSubdirectory("played").FullName;

    public PlayedInAWindowTests() =>
        Assert.SkipUnless(Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }, "There is no screen; ./test brings one.");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ThePlayerOpensPokesAndClosesTheGame()
    {
        SkipTheFirstSteps();
        using var desktop = new Desktop();
        using var game = Process.Start(Path.Combine(AppContext.BaseDirectory, Game.Name), ["--data", folder]);
        try
        {
            nint window = 0;
            WaitUntil("the window opens", () => (window = desktop.FindWindow(Game.Name) ?? 0) != 0);
            var place = desktop.PlaceOf(window);
            Assert.Equal(600 / 1300.0, (double)place.Width / place.Height, .01);

            // Nothing but slime there, between the pet's face and the menu.
            int x = place.X + place.Width / 2, y = place.Y + place.Height * 2 / 3;
            string log = Path.Combine(folder, Host.LogFile);
            WaitUntil("the game is ready", () => File.Exists(log) && File.ReadAllText(log).Contains(": Ready"));
            byte[] untouched = [];
            WaitUntil("the slime lies still", () =>
            {
                untouched = desktop.Look(x, y, Watched);
                Thread.Sleep(200);
                return Difference(untouched, desktop.Look(x, y, Watched)) < .5;
            });

            desktop.MovePointer(x, y);
            desktop.HoldButton(true);
            // To and fro: a slow machine may see a single stroke as no movement at all.
            int strokes = 0;
            WaitUntil("the picture changes where it was pressed", () =>
            {
                desktop.MovePointer(x + Math.Abs(strokes++ % 40 - 20) * place.Width / 80, y);
                return Difference(untouched, desktop.Look(x, y, Watched)) > 5;
            });
            desktop.HoldButton(false);

            desktop.PressClose(window);
            Assert.True(game.WaitForExit(Patience), "The game goes on after its window was closed.");
            Assert.Equal(0, game.ExitCode);
        }
        finally
        {
            game.Kill();
        }
        using var saved = new Preferences(Path.Combine(folder, Host.PreferencesFile));
        Assert.True(saved.Has("lastSessionTime"));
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

    private static void WaitUntil(string what, Func<bool> isSo)
    {
        var waited = Stopwatch.StartNew();
        while (!isSo())
        {
            Assert.True(waited.Elapsed < Patience, $"Waited in vain until {what}.");
            Thread.Sleep(20);
        }
    }
}
