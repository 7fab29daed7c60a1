/*
 * Plays the guessing, painting, picture and monster games inside the whole game. Begin starts the
 * game and moves it to the Play state; each game is then initialised through its static Instance,
 * which exists only after that. Later pictures call earlier ones and carry on, so a change to
 * Guess also reaches Stirring and GuessResult. Stir and Stroke imitate the player's finger.
 */
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Challenges;
using Wubbix.Pet;
using Wubbix.Services;

namespace Screens;

/// <summary>The games with the live slime, in the whole game.</summary>
[Exhibits]
static class FunGames
{
    public static void Guess(Stand stand)
    {
        Begin(stand);
        GuessingGame.Instance!.Init();
        stand.Wait(1);
    }

    /// <summary>From the neutral jelly to the result: with --strip 20 --every 1000.</summary>
    public static void Stirring(Stand stand)
    {
        Guess(stand);
        stand.Tap(160, 1120);
        stand.Wait(.5f);
        // The stirring is only queued here, so a strip can follow it from its beginning.
        Stir(stand, 16);
    }

    public static void GuessResult(Stand stand)
    {
        Stirring(stand);
        // The wait covers the 16 seconds of stirring and leaves 6 more for the result.
        stand.Wait(22);
    }

    public static void Paint(Stand stand)
    {
        Begin(stand);
        ColorizeSlime.Instance!.Init();
        stand.Wait(1);
    }

    public static void Painting(Stand stand)
    {
        Paint(stand);
        // The colours are painted from different heights, and the order counts where strokes meet.
        Stroke(stand, "ColorBerryPink", 60, 130);
        Stroke(stand, "ColorHoneyYellow", 60, 250);
        Stroke(stand, "ColorBtnDefault", 60, 900);
        Stroke(stand, "ColorRainbow", 60, 330);
    }

    public static void PaintResult(Stand stand)
    {
        Painting(stand);
        ColorizeSlime.Instance!.OnDone();
        stand.Wait(1);
    }

    public static void PictureWanted(Stand stand)
    {
        Begin(stand);
        Greenscreen.Instance!.Init();
        stand.Wait(1);
    }

    public static void PicturesLocked(Stand stand)
    {
        PictureWanted(stand);
        Greenscreen.Instance!.CheckIfPermissionDenied(isDenied: true);
        stand.Wait(1);
    }

    public static void PictureWorn(Stand stand)
    {
        PictureWanted(stand);
        Greenscreen.Instance!.SetGreenscreen(Paint());
        stand.Wait(1);
    }

    public static void PicturesToChoose(Stand stand)
    {
        PictureWanted(stand);
        // Saving runs as a task, so the stand is stepped until it has finished before the next
        // picture is saved.
        for (int i = 0; i < 5; i++)
            for (var saving = PictureFolder.Save(Paint(), "Photo"); !saving.IsCompleted;) stand.Step();
        Greenscreen.Instance!.OnSelectClick();
        for (int i = 0; i < 30; i++)
        {
            // Sleeping spends real time, about 0.6 seconds over the 30 rounds, which steps alone
            // need not do; work on other threads can finish meanwhile.
            Thread.Sleep(20);
            stand.Step();
        }
    }

    /// <summary>
    /// Makes a stand-alone picture to serve as the player's photo, drawn from back to front. It has
    /// to stay private: a public one would be taken for an exhibit, and its return type would not
    /// fit a list of them.
    /// </summary>
    private static SKBitmap Paint()
    {
        var photo = new SKBitmap(600, 1000);
        using (var canvas = new SKCanvas(photo))
        {
            canvas.Clear(new SKColor(0xFF9AD8F2));
            using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF59B04E) };
            // The centre lies below the picture's lower edge of 1000, so only the top of the
            // circle shows, from 580 down, like a hill.
            canvas.DrawCircle(300, 1200, 620, paint);
            paint.Color = new SKColor(0xFFE4574C);
            canvas.DrawRect(180, 430, 240, 240, paint);
            paint.Color = new SKColor(0xFFFFD34D);
            canvas.DrawCircle(480, 150, 70, paint);
        }
        return photo;
    }

    public static void Monster(Stand stand)
    {
        Begin(stand);
        MonsterSlime.Instance!.Init();
        stand.Wait(1);
    }

    public static void MonsterStretched(Stand stand)
    {
        Monster(stand);
        // The finger keeps holding, so the jelly is still pulled when the picture is taken.
        stand.Drag(200, 700, 440, 400, 1.5f, holds: true);
        stand.Wait(.8f);
    }

    private static void Begin(Stand stand)
    {
        EatRoom.Begin(stand);
        // With ads that never answer, none can come between the start and the game.
        AdManager.Trouble = Trouble.NeverAnswers;
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
    }

    /// <summary>
    /// Queues a press, a move for every thirtieth of a second and a lift. The finger circles round
    /// (300, 600) at 5 radians a second, about 1.26 seconds a turn, while its distance swings
    /// between 60 and 170.
    /// </summary>
    private static void Stir(Stand stand, float seconds)
    {
        stand.Press(300, 520);
        for (float t = 0; t < seconds; t += 1 / 30f)
        {
            // These values are declared inside the loop, so each queued move keeps its own;
            // declared outside, all moves would go to the last point.
            var (sin, cos) = MathF.SinCos(5 * t);
            float far = 60 + 110 * MathF.Abs(MathF.Sin(.7f * t));
            stand.Later(t, () => stand.Move(300 + far * cos, 600 + far * sin));
        }
        stand.Later(seconds, () => stand.Lift(300, 600));
    }

    /// <summary>
    /// Picks the swatch by its node name, then draws three slanting lines, 30 apart. From y 130
    /// they run 130 to 170, 160 to 200 and 190 to 230. The pause of 0.9 seconds is longer than the
    /// 0.8 of a line.
    /// </summary>
    private static void Stroke(Stand stand, string color, float x, float y)
    {
        ColorizeSlime.Instance!.OnChangeColor(ColorizeSlime.Instance.MainPanel.Find(color)!.Get<ColorSwatch>()!);
        for (int i = 0; i < 3; i++)
        {
            stand.Drag(x, y + 30 * i, 540, y + 30 * i + 40, .8f);
            stand.Wait(.9f);
        }
    }
}
