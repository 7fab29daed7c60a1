using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public sealed class WindowHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("window").FullName;

    public WindowHostTests() => Assert.SkipUnless(
        new[] { "DISPLAY", "WAYLAND_DISPLAY" }.Any(name => Environment.GetEnvironmentVariable(name) is { Length: > 0 }),
        "There is no screen; ./test brings one.");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheWindowShowsWhatTheQuietHostDraws(bool useOpenGl)
    {
        SKImage seen;
        using (var window = new WindowHost("Test", folder, useOpenGl))
        {
            Fill(window.Stage);
            seen = window.TakePicture();
        }
        using var quiet = new QuietHost(seen.Width, seen.Height);
        Fill(quiet.Stage);
        quiet.Step();
        using var expected = quiet.TakePicture();

        Assert.InRange(AverageDifference(expected, seen), 0, .5);
        seen.Dispose();
    }

    [Fact]
    public void AKeptBackdropLooksAsIfItWasDrawnAnew()
    {
        var meadow = new Meadow();
        using var window = new WindowHost("Test", folder);
        Fill(window.Stage, meadow);
        using var fresh = window.TakePicture();
        using var kept = window.TakePicture();
        Assert.Equal(1, meadow.Drawings);

        using var quiet = new QuietHost(fresh.Width, fresh.Height);
        Fill(quiet.Stage, new Meadow());
        quiet.Step();
        using var expected = quiet.TakePicture();
        Assert.InRange(AverageDifference(expected, fresh), 0, .5);
        Assert.InRange(AverageDifference(expected, kept), 0, .5);

        meadow.IsCalm = false;
        window.TakePicture().Dispose();
        Assert.Equal(2, meadow.Drawings);
    }

    [Fact]
    public void WhatRestsBehindEverythingLooksTheSameAndChangesAtOnce()
    {
        var sand = new Colour(SKColors.SandyBrown);
        var ball = new Node("Ball", Rect.Centre(30, 30)) { new Colour(SKColors.Crimson) };
        using var window = new WindowHost("Test", folder);
        window.Stage.Scenes.Lasting.Add(new Node("Beach")
        {
            new Camera { Size = 100, Background = SKColors.SkyBlue }, new Node("Sand", Rect.Centre(200, 60)) { sand }, ball,
        });
        for (int i = 0; i < 30; i++)
        {
            ball.Position = new Vector3(i, 0, 0);
            if (i == 25) sand.Color = SKColors.Green;
            using var seen = window.TakePicture();
            using var pixels = SKBitmap.FromImage(seen);
            var middle = new Vector2(pixels.Width, pixels.Height) / 2;
            float unit = pixels.Height / 200f;
            Assert.Equal(SKColors.Crimson, pixels.GetPixel((int)(middle.X + i * unit), (int)middle.Y));
            Assert.Equal(i < 25 ? SKColors.SandyBrown : SKColors.Green, pixels.GetPixel((int)(middle.X + (i - 25) * unit), (int)middle.Y));
            Assert.Equal(SKColors.SkyBlue, pixels.GetPixel((int)middle.X, 10));
        }
    }

    [Fact]
    public void QuittingRunsThePauseStepsOnceAndSaves()
    {
        using (var window = new WindowHost("Test", folder))
        {
            Fill(window.Stage).Add(new SavesWhenPaused { QuitAtFrame = 5 });
            window.Run();
        }
        using var saved = new Preferences(Path.Combine(folder, "preferences.db"));
        Assert.Equal(1, saved.GetInt("pauses"));
    }

    private static Node Fill(Stage stage, Meadow? behind = null)
    {
        var root = new Node("Art") { new Camera { Size = 100, Background = SKColors.Teal } };
        if (behind is not null) root.Add(behind);
        root.Add(new Art());
        stage.Scenes.Lasting.Add(root);
        return root;
    }

    /// <summary>Of all colour values, 0..255; smoothed edges may differ a little.</summary>
    private static double AverageDifference(SKImage a, SKImage b)
    {
        var (first, second) = (Bytes(a), Bytes(b));
        Assert.Equal(first.Length, second.Length);
        long sum = 0;
        for (int i = 0; i < first.Length; i++)
            sum += Math.Abs(first[i] - second[i]);
        return (double)sum / first.Length;
    }

    private static byte[] Bytes(SKImage image)
    {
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
            if (Stage.Clock.Frame >= QuitAtFrame)
                Stage.Quit();
        }

        public void OnPause(bool isPaused) => Stage.Preferences.SetInt("pauses", Stage.Preferences.GetInt("pauses") + 1);
    }

    /// <summary>Green below a blue sky.</summary>
    private sealed class Meadow : Component, IDrawn
    {
        private readonly Action<Painter> draw;

        public Meadow() => draw = painter =>
        {
            painter.Canvas.Clear(SKColors.SkyBlue);
            painter.Canvas.DrawRect(-100, 30, 200, 70, painter.Fill(SKColors.Green));
            Drawings++;
        };

        public int Drawings { get; private set; }
        public bool IsCalm { get; set; } = true;
        public void Draw(Painter painter) => painter.DrawBackdrop(draw, isUnchanged: IsCalm);
    }

    private sealed class Art : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            using var paint = new SKPaint { IsAntialias = true };
            paint.Shader = SKShader.CreateRadialGradient(new(0, -20), 40, [SKColors.Yellow, SKColors.Crimson], SKShaderTileMode.Clamp);
            painter.Canvas.DrawCircle(0, 0, 40, paint);
            paint.Shader = null;
            paint.Color = SKColors.White.WithAlpha(128);
            painter.Canvas.DrawRoundRect(SKRect.Create(-20, 10, 60, 70), 10, 10, paint);
        }
    }
}
