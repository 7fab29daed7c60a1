using Engine;
using Wubbix.App;
using Wubbix.Pet;
using Wubbix.Progress;
using Wubbix.Slime;

namespace Screens;

/// <summary>Slime is cooked, step by step, in the whole game.</summary>
[Exhibits]
static class Creator
{
    // The middle of the bowl while stirring, and how far the finger goes round it.
    private const float BowlX = 300, BowlY = 610, Round = 120;

    public static void Bodies(Stand stand) => Open(stand);

    public static void Pouring(Stand stand)
    {
        Open(stand);
        Choose(stand, "__proto_jiggly");
        Stir(stand, 9);
    }

    public static void PouringPowder(Stand stand)
    {
        Open(stand);
        Choose(stand, "__proto_crunchy");
        Stir(stand, 9);
    }

    private static SlimeCreator Open(Stand stand, int made = 1)
    {
        stand.Stage.Preferences.SetInt("ACTR-CreateDone", made);
        EatRoom.Begin(stand);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        WubbixManager.Instance.OpenCreator();
        return SlimeCreator.Instance!;
    }

    private static void Choose(Stand stand, string proto)
    {
        stand.Wait(.7f);
        SlimeCreator.Instance!.OnCreateProto(CreateData.Instance.AllProtos[proto]);
        stand.Wait(1);
    }

    /// <summary>A finger goes round and round in the bowl. Each ingredient wants a new touch.</summary>
    private static void Stir(Stand stand, float seconds)
    {
        const float Frame = 1 / 30f, Touch = 1.4f, Lifted = .2f;
        for (float t = 0; t < seconds; t += Frame)
        {
            var at = Place(t);
            float sinceTouch = t % Touch;
            if (sinceTouch < Frame) stand.Later(t, () => stand.Press(at.X, at.Y));
            else if (sinceTouch < Touch - Lifted) stand.Later(t, () => stand.Move(at.X, at.Y));
            else if (sinceTouch < Touch - Lifted + Frame) stand.Later(t, () => stand.Lift(at.X, at.Y));
        }
    }

    private static (float X, float Y) Place(float time) =>
        (BowlX + Round * MathF.Cos(4 * time), BowlY + Round * MathF.Sin(4 * time));
}
