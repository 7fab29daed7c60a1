/*
 * Opens real windows and compares their pictures with those a `QuietHost` draws from the same
 * content, then checks resizing, quitting and notes. `Fill` builds a simple scene for any stage,
 * while `Beach` plays a fixed run of frames that can be repeated on a second host.
 * `AverageDifference` brings two pictures to one pixel format and compares them byte by byte.
 * Every test has its own folder, which is deleted afterwards.
 */
using System.Runtime.Versioning;
using SDL;
using SkiaSharp;

namespace Engine.Tests;

public sealed class WindowHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("window").FullName;

    /// <summary>
    /// The constructor runs before each test, so all of them are skipped when neither variable
    /// holds a value.
    /// </summary>
    public WindowHostTests() => Assert.SkipUnless(
        new[] { "DISPLAY", "WAYLAND_DISPLAY" }.Any(name => Environment.GetEnvironmentVariable(name) is { Length: > 0 }),
        "There is no screen; ./test brings one.");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheWindowShowsWhatTheQuietHostDraws(bool useOpenGl)
    {
        // Declared outside the block because the picture is compared after the window has closed.
        SKImage seen;
        using (var window = new WindowHost("Test", folder, useOpenGl))
        {
            Fill(window.Stage);
            seen = window.TakePicture();
        }
        // The quiet host takes its size from the picture, as the comparison needs equally many
        // bytes.
        using var quiet = new QuietHost(seen.Width, seen.Height);
        Fill(quiet.Stage);
        quiet.Step();
        using var expected = quiet.TakePicture();

        Assert.InRange(AverageDifference(expected, seen), 0, .5);
        seen.Dispose();
    }

    [Fact]
    public void WhatRestsIsDrawnOnceAndLooksAsIfItWasDrawnAnew()
    {
        // The pictures outlive the window, so that it is closed before the second run begins.
        var kept = new List<SKImage>();
        var seen = new Beach();
        using (var window = new WindowHost("Test", folder))
        {
            // One that fails takes nothing with it, neither in the frames nor on the backdrop.
            window.Stage.Scenes.Lasting.Add(new Node("Torn") { new Torn() });
            window.Stage.Scenes.Lasting.Add(seen.Root);
            for (int frame = 0; frame < Beach.Frames; frame++)
            {
                seen.Show(frame);
                kept.Add(window.TakePicture());
            }
        }
        // The meadow changes its look once, at frame 80, so it needs at least two drawings. The
        // upper limit of 90 / 3 = 30 shows that most frames reuse an earlier one.
        Assert.InRange(seen.Meadow.Drawings, 2, Beach.Frames / 3);

        // A second beach passes through the same frames from the start, so picture N is compared
        // with picture N. The failing node is left out here, which proves that it left no trace in
        // the window.
        var expected = new Beach();
        using var quiet = new QuietHost(kept[0].Width, kept[0].Height);
        quiet.Stage.Scenes.Lasting.Add(expected.Root);
        for (int frame = 0; frame < Beach.Frames; frame++)
        {
            expected.Show(frame);
            using var drawn = quiet.TakePicture();
            Assert.True(AverageDifference(drawn, kept[frame]) < .1, $"Frame {frame} looks different.");
            kept[frame].Dispose();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public unsafe void AResizedWindowIsDrawnInItsNewSize(bool useOpenGl)
    {
        using var host = new WindowHost("Test", folder, useOpenGl);
        Fill(host.Stage);
        using var windows = SDL3.SDL_GetWindows()!;
        // Twelve sizes follow each other in one window. The height is cut to a whole number, 250 *
        // 13 / 6 = 541, and the check below uses the same expression to get the same rounding.
        for (int width = 250; width <= 360; width += 10)
        {
            SDL3.SDL_SetWindowSize(windows[0], width, width * 13 / 6);
            // Waits for the size change to be carried out, since a window system may do so later
            // than it is asked.
            SDL3.SDL_SyncWindow(windows[0]);
            using var seen = host.TakePicture();
            Assert.Equal((width, width * 13 / 6), (seen.Width, seen.Height));
        }
    }

    [Fact]
    public void QuittingRunsThePauseStepsOnceAndSaves()
    {
        using (var window = new WindowHost("Test", folder))
        {
            Fill(window.Stage).Add(new SavesWhenPaused { QuitAtFrame = 5 });
            // Returns once the component has asked the stage to quit.
            window.Run();
        }
        // Opened only after the window is disposed, so it reads what was really written to the
        // folder.
        using var saved = new Preferences(Path.Combine(folder, "preferences.db"));
        Assert.Equal(1, saved.GetInt("pauses"));
    }

    /// <summary>Its command for notes doesn't know those that can be clicked.</summary>
    [Fact, SupportedOSPlatform("linux")]
    public void AnOlderDesktopShowsNotes()
    {
        string command = Path.Combine(folder, "notify-send"), shown = Path.Combine(folder, "shown"), path = Environment.GetEnvironmentVariable("PATH")!;
        // The script refuses any call with `--action`, so a note appears only if the notifier
        // tries again without it. It writes to a second name and then renames, so that the awaited
        // file is complete as soon as it exists.
        File.WriteAllText(command, $"""
            #!/bin/sh
            case "$*" in *--action*) exit 1 ;; esac
            echo "$*" >"{shown}.new" && mv "{shown}.new" "{shown}"
            """);
        File.SetUnixFileMode(command, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        // The folder comes first in the search path, so this script is found before an installed
        // command. The variable belongs to the whole process and is therefore put back in the
        // finally block.
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
        try
        {
            using var window = new WindowHost("Test", folder);
            window.Stage.Platform.Notifier.Show("Hungry!", "Time for a snack", "", static () => { });
            // The command is a process of its own and may still be running when `Show` returns.
            Assert.True(SpinWait.SpinUntil(() => File.Exists(shown), TimeSpan.FromSeconds(20)));
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
        }
        // Only the end is compared, which leaves open what options come before the two dashes.
        Assert.EndsWith("-- Hungry! Time for a snack\n", File.ReadAllText(shown));
    }

    /// <summary>
    /// Returns the root, so that a test can add components of its own to it.
    /// </summary>
    private static Node Fill(Stage stage)
    {
        var root = new Node("Art") { new Camera { Size = 100, Background = SKColors.Teal } };
        root.Add(new Art());
        stage.Scenes.Lasting.Add(root);
        return root;
    }

    /// <summary>Of all colour values, 0..255; smoothed edges may differ a little.</summary>
    private static double AverageDifference(SKImage a, SKImage b)
    {
        var (first, second) = (Bytes(a), Bytes(b));
        Assert.Equal(first.Length, second.Length);
        // An int could overflow from about 8.4 million bytes on, if each differed by 255.
        long sum = 0;
        for (int i = 0; i < first.Length; i++)
            sum += Math.Abs(first[i] - second[i]);
        return (double)sum / first.Length;
    }

    private static byte[] Bytes(SKImage image)
    {
        // Both pictures are converted to the same layout of four bytes per pixel, whatever format
        // their host uses.
        var info = new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        Assert.True(image.ReadPixels(info, bitmap.GetPixels()));
        return bitmap.Bytes;
    }

    private sealed class SavesWhenPaused : Component, IUpdated, IPaused
    {
        public int QuitAtFrame { get; init; }

        public void Update()
        {
            // Holds in every frame from the chosen one on, so quitting may be asked for more than
            // once, yet the pause steps must run once.
            if (Stage.Clock.Frame >= QuitAtFrame)
                Stage.Quit();
        }

        /// <summary>
        /// Counts every call, whether it pauses or resumes, so a stored 1 means there was just one
        /// in all.
        /// </summary>
        public void OnPause(bool isPaused) => Stage.Preferences.SetInt("pauses", Stage.Preferences.GetInt("pauses") + 1);
    }

    /// <summary>A ball rolls over a sign and behind another, which changes once, as the meadow does.</summary>
    private sealed class Beach
    {
        public const int Frames = 90;

        /// <summary>So fine that they tell when the ball lies between other pixels than it should.</summary>
        private static readonly PaperStyle Stripes = new(static sheet =>
        {
            using var paint = new SKPaint { Color = SKColors.Crimson };
            // Stripes half a unit wide with gaps of the same width: on a sheet 30 wide they start
            // at -15, -14 and so on up to 14.
            for (float x = -sheet.Width / 2; x < sheet.Width / 2; x++) sheet.Canvas.DrawRect(x, -sheet.Height / 2, .5f, sheet.Height, paint);
        });

        private readonly Node ball = new("Ball", Rect.Centre(30, 30)) { new Paper(Stripes) };
        private readonly Colour front = new(SKColors.SandyBrown);

        public Beach() => Root = new("Beach")
        {
            new Camera { Size = 100, Background = SKColors.Teal },
            new Node("Meadow") { Meadow },
            new Node("Far", Rect.Centre(30, 50).Shift(-30, 0)) { new Colour(SKColors.Gold) },
            ball,
            new Node("Near", Rect.Centre(30, 50).Shift(30, 0)) { front },
            new Node("Aside", Rect.Centre(20, 20).Shift(0, 60)) { new Colour(SKColors.Navy) },
        };

        public Node Root { get; }
        public Meadow Meadow { get; } = new();

        public void Show(int frame)
        {
            // The ball rests for 30 frames, jumps to 1.03 * (30 - 75) = -46.35 and then rolls 1.03
            // a frame, up to 14.42 in the last. The odd step keeps it from landing on the same
            // part of a pixel each time.
            ball.Position = new(frame < 30 ? -45 : 1.03f * (frame - 75), 0, 0);
            // The sign in front changes at frame 65, before the ball reaches it, and the meadow at
            // frame 80, when the ball is already partly behind the sign.
            front.Color = frame < 65 ? SKColors.SandyBrown : SKColors.Plum;
            Meadow.Height = frame < 80 ? 70 : 90;
        }
    }

    /// <summary>Green below a blue sky.</summary>
    private sealed class Meadow : Component, ITelling
    {
        private static readonly SKRect Everywhere = new(-100, -100, 100, 100);

        public int Drawings { get; private set; }
        public float Height { get; set; }
        /// <summary>
        /// The hash of the height stands for the look, so a new height is what tells the painter to
        /// draw again. Anything else that `Draw` came to depend on would have to go into it too.
        /// </summary>
        public void Tell(Painter painter) => painter.Tell(Everywhere, Height.GetHashCode());

        public void Draw(Painter painter)
        {
            painter.Canvas.DrawRect(Everywhere, painter.Fill(SKColors.SkyBlue));
            // Y grows downwards here: a height of 70 fills from 30 to 100, so the lower edge stays
            // put when the height changes.
            painter.Canvas.DrawRect(-100, 100 - Height, 200, Height, painter.Fill(SKColors.Green));
            Drawings++;
        }
    }

    /// <summary>Fails when it has cut everything off.</summary>
    private sealed class Torn : Component, ITelling
    {
        public void Tell(Painter painter) => painter.Tell(new(-1, -1, 1, 1), look: 0);

        public void Draw(Painter painter)
        {
            // Clip and opacity are left changed by the exception. Unless the painter restores
            // them, whatever is drawn next would be invisible.
            painter.Clip(SKRect.Empty);
            painter.Opacity = 0;
            throw new InvalidOperationException("on purpose");
        }
    }

    private sealed class Art : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            using var paint = new SKPaint { IsAntialias = true };
            paint.Shader = SKShader.CreateRadialGradient(new(0, -20), 40, [SKColors.Yellow, SKColors.Crimson], SKShaderTileMode.Clamp);
            painter.Canvas.DrawCircle(0, 0, 40, paint);
            // With a shader set, Skia takes the colour from it, so it has to go before the white
            // can show.
            paint.Shader = null;
            paint.Color = SKColors.White.WithAlpha(128);
            painter.Canvas.DrawRoundRect(SKRect.Create(-20, 10, 60, 70), 10, 10, paint);
        }
    }
}
