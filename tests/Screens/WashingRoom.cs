/*
 * Brings the wash room into its states: mud, scrubbing, wiping and the treatments of a sick pet.
 * Open writes the saved values first, starts the game from them and switches to the wash state;
 * FallSick builds on it and forces a sickness. Touches follow after that. Scrub and Path don't
 * move the finger themselves but schedule its moves with Later, so the strokes play while the
 * pictures are taken.
 */
using Wubbix.Pet;

namespace Screens;

/// <summary>The room where the pet is washed and healed, in the whole game. Best seen as strips.</summary>
[Exhibits]
static class WashingRoom
{
    // The sponge on its dish, and what lies on the other place.
    private const float SpongeX = 132, SpongeY = 1046, ToolX = 468, ToolY = 1050;

    public static void Dirty(Stand stand) => Open(stand, .5f);
    public static void Entered(Stand stand)
    {
        Open(stand, .5f);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        // Leaving for the play state and coming back after a tenth of a second makes the room be
        // entered anew, with its entrance in the picture.
        stand.Later(.1f, () => WubbixManager.Instance.SetAppState(WubbixManager.State.Wash));
    }

    public static void VeryDirty(Stand stand) => Open(stand, 0);

    /// <summary>Nothing hides the mud.</summary>
    public static void MudOnAScarf(Stand stand)
    {
        Open(stand, 0);
        WubbixManager.Instance!.ApplyAccessory(CreateData.Instance.AllPetAccessories["scarf"]);
    }

    /// <summary>Beginners find four spots and a hand that shows the way.</summary>
    public static void Lesson(Stand stand)
    {
        // Begins by itself instead of through Open, because the pet has to be at the first wash of
        // its onboarding.
        EatRoom.Begin(stand, PetOnboardingState.FirstWash);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Wash);
    }

    public static void Washed(Stand stand)
    {
        Open(stand, .5f);
        Scrub(stand, (300, 300), (500, 436), (500, 436), (140, 410), (140, 410), (300, 300), (300, 280));
    }

    public static void Wiped(Stand stand)
    {
        Open(stand, .3f);
        stand.Press(ToolX, ToolY);
        // The stroke runs from .05 to 1.05 seconds, so the lift at 1.2 comes after the last move
        // and at the same point.
        Path(stand, .05f, 1, (ToolX, ToolY), (520, 900), (380, 980), (90, 920), (300, 800));
        stand.Later(1.2f, () => stand.Lift(300, 800));
    }

    /// <summary>On the first levels there is nothing to wipe up.</summary>
    public static void PaperNotYet(Stand stand)
    {
        Open(stand, .9f, level: 1);
        stand.Later(.2f, () => stand.Tap(ToolX, ToolY));
    }

    public static void Fever(Stand stand) => FallSick(stand, WashRoom.HealingDevice.Pill);

    public static void TakesPill(Stand stand)
    {
        FallSick(stand, WashRoom.HealingDevice.Pill);
        stand.Drag(ToolX, ToolY, 300, 740, 1);
    }

    public static void PillPutBack(Stand stand)
    {
        FallSick(stand, WashRoom.HealingDevice.Pill);
        stand.Drag(ToolX, ToolY, 450, 900, 1);
    }

    public static void GetsInjection(Stand stand)
    {
        FallSick(stand, WashRoom.HealingDevice.Syringe);
        stand.Tap(ToolX, ToolY);
    }

    public static void BrushesTeeth(Stand stand)
    {
        FallSick(stand, WashRoom.HealingDevice.Toothbrush);
        stand.Drag(ToolX, ToolY, 300, 740, 1, holds: true);
    }

    public static void GetsPacifier(Stand stand)
    {
        FallSick(stand, WashRoom.HealingDevice.Pacifier);
        stand.Drag(ToolX, ToolY, 300, 740, 1);
    }

    private static void FallSick(Stand stand, WashRoom.HealingDevice device)
    {
        Open(stand, 1, level: 10);
        // The device is set before the sickness is forced. The five seconds afterwards pass before
        // an exhibit reaches for the tool.
        WashRoom.Instance!.HealDevice = device;
        DirtManager.Instance!.ForceSickness();
        stand.Wait(5);
    }

    /// <summary>Rubs to and fro at each of the points, and holds the sponge at the end.</summary>
    private static void Scrub(Stand stand, params (float X, float Y)[] points)
    {
        const float Wide = 60;
        var path = new List<(float, float)> { (SpongeX, SpongeY) };
        // Each point becomes four stops, 60 to its left and right in turn. Seven points with the
        // sponge's own place make 29 stops and so a stroke of 2.9 seconds; a point that is given
        // twice is rubbed twice as long.
        foreach (var (x, y) in points) path.AddRange([(x - Wide, y + 10), (x + Wide, y - 10), (x - Wide, y), (x + Wide, y + 10)]);
        stand.Press(SpongeX, SpongeY);
        Path(stand, .1f, .1f * path.Count, [.. path]);
    }

    private static void Path(Stand stand, float start, float seconds, params (float X, float Y)[] points)
    {
        const float Step = 1 / 60f;
        for (float t = 0; t <= seconds; t += Step)
        {
            // The whole part of this number is the leg of the path, the rest is the share of that
            // leg. With five points and one second, t = .3 gives 1.2: a fifth of the way from the
            // second point to the third.
            float at = t / seconds * (points.Length - 1);
            // At the very end the number equals the last index. The limit keeps from + 1 inside
            // the array, with a share of 1; it needs at least two points.
            int from = Math.Min((int)at, points.Length - 2);
            float share = at - from;
            float x = points[from].X + (points[from + 1].X - points[from].X) * share, y = points[from].Y + (points[from + 1].Y - points[from].Y) * share;
            stand.Later(start + t, () => stand.Move(x, y));
        }
    }

    private static void Open(Stand stand, float cleanliness, int level = 8)
    {
        // All saved values have to be there before EatRoom.Begin starts the game.
        foreach (string counter in (string[])["UserOpenedMP", "CustomizePressCount", "GamesPressCount"]) stand.Stage.Preferences.SetInt(counter, 1);
        stand.Stage.Preferences.SetInt("user.level.index", level);
        stand.Stage.Preferences.SetFloat("status.cleanliness", cleanliness);
        stand.Stage.Preferences.SetFloat("status.happiness", .8f);
        stand.Stage.Preferences.SetFloat("status.fullness", .7f);
        stand.Stage.Preferences.SetFloat("status.wakefullness", .6f);
        // An hour ahead on the stage's own clock, so that no sickness falls due during the exhibit
        // unless FallSick forces it.
        GameUtils.SetPrefsDate("NextSicknessTime", stand.Stage.Clock.UtcNow.AddHours(1));
        EatRoom.Begin(stand);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Wash);
        PetFace.Instance!.Node.GetBelow<FaceAnimator>()!.Layer("Expressions")!.Play("PetFaceIdle");
        stand.Wait(.5f);
    }
}
