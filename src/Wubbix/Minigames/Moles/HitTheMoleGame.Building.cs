/*
 * Builds the playing field of the mole game and shows its reactions to touches and hits. The
 * constructor makes one hole for each entry of Places, and Build hangs them, hidden, under one
 * node with the pet's face and a single star and hammer that are reused for every blow. The game
 * logic opens and closes the holes, calls Swing for a press and ShowHit for a hit, and runs
 * FollowTheLastHit each frame so that the face calms down again.
 */
using System.Numerics;

namespace Wubbix.Minigames;

public sealed partial class HitTheMoleGame
{
    private const float Middle = Canvas.BoardWidth / 2;

    /// <summary>Board units above the foot of a mole that has been hit.</summary>
    private const float StarHeight = 74;

    /// <summary>
    /// Rows run from top to bottom. FindUnder walks the holes backwards to try the nearest first,
    /// so a new place must keep this order.
    /// </summary>
    private static readonly (float X, float Y, float Scale)[] Places =
        [(112, 654, .92f), (300, 680, .92f), (488, 654, .92f), (204, 862, 1.04f), (396, 862, 1.04f), (112, 1096, 1.16f), (300, 1116, 1.16f), (488, 1096, 1.16f)];

    /// <summary>The hammer comes down at the finger, rests for a moment and goes.</summary>
    private static readonly Clip Blow = new Clip()
        .Opacity(0, 1).Turn(0, -24).Turn(.07f, 38, EaseFunc.QuadraticEaseIn).Turn(.12f, 29).Turn(.17f, 38)
        .Opacity(.22f, 1).Turn(.22f, 38).Opacity(.36f, 0).Turn(.36f, 4).ThenHide();

    private static readonly Clip Star = new Clip()
        .Opacity(0, 0).Scale(0, .3f).Opacity(.06f, 0).Opacity(.07f, 1).Scale(.15f, 1.15f, EaseFunc.QuadraticEaseOut).Scale(.22f, 1).Opacity(.26f, 1).Opacity(.36f, 0).ThenHide();

    private readonly HitTheMoleManager manager;
    private readonly MoleHole[] holes;
    private readonly Node hammer = new("Hammer", Rect.Centre(126, 138).PivotAt(.38f, .3f)) { new Group(), new Image("minigames/moles/hammer") };
    private readonly Node star = new("HitStar", Rect.Centre(112, 112)) { new Group(), new Image("minigames/moles/hit-star") };
    private readonly FacePortrait pet = new() { Mood = "eager" };
    private float moodLeft;

    public HitTheMoleGame(HitTheMoleManager manager)
    {
        this.manager = manager;
        holes = [.. Places.Select(static (place, i) => MoleHole.Build(i + 1, place.X, place.Y, place.Scale))];
    }

    public Node Build()
    {
        var node = new Node("HitTheMoleGame", Rect.Fill()) { this, new TouchArea(), MoleGround.Build(), new Node("Face", Rect.OnBoard(Middle, 350, 0, 0)) { new HiddenWhileHeld(), pet } };
        pet.Node.Scale = .72f;
        foreach (var hole in holes) node.Add(hole.Node.Hidden());
        foreach (var piece in (Node[])[star.Hidden(), hammer.Hidden()]) node.Add(piece);
        return node;
    }

    /// <summary>Shows what the pet feels.</summary>
    public void React(string mood, float seconds) => (pet.Mood, moodLeft) = (mood, seconds);

    /// <summary>The belly is whole until the game begins.</summary>
    private void ShowHoles(bool isOpen)
    {
        for (int i = 0; i < holes.Length; i++)
        {
            var hole = holes[i].Node;
            // A hole that is already as wanted is left alone, so a repeated call doesn't make it
            // grow again.
            if (hole.Active == isOpen) continue;
            hole.Active = isOpen;
            // Each hole starts .04 seconds after the one before: the eighth waits .28 and is
            // full-sized at .58.
            if (isOpen) Tween.Value(hole, 0, Places[i].Scale, .3f, scale => hole.Scale = scale, EaseFunc.BackEaseOut, delay: .04f * i);
        }
    }

    private void Swing(Touch finger)
    {
        hammer.Position = hammer.Parent!.ToWorld(new(finger.On(hammer.Parent), 0));
        hammer.Active = true;
        hammer.Play(Blow);
        AudioManager.Instance.Play("Swish");
    }

    private void ShowHit(Mole mole)
    {
        star.Position = mole.Node.ToWorld(new Vector3(0, StarHeight, 0));
        star.Active = true;
        star.Play(Star);
        AudioManager.Instance.Play("MoleHit");
        int coins = manager.CoinsFor(mole.Type);
        // A type that pays nothing, or takes coins, gets the explosion instead of floating coins.
        if (coins > 0)
        {
            manager.UiController.ShowFloatCoins(mole, coins);
            React("giggle", .5f);
            return;
        }
        VFXManager.Instance?.Show("HitVFX", star.Position);
        AudioManager.Instance.Play("Explode");
        React("surprised", .9f);
    }

    private void FollowTheLastHit()
    {
        // The mood falls back only in the frame in which its time runs out. A new hit sets mood
        // and time together, so the wait starts over.
        if (moodLeft > 0 && (moodLeft -= Clock.Delta) <= 0) pet.Mood = "eager";
        if (hammer.Active) pet.Watch(hammer);
        else pet.Glance = Vector2.Zero;
    }
}
