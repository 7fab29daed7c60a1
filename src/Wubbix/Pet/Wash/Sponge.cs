/*
 * Carries the sponge with the finger and turns its movement into foam, bubbles, sound and cleaned
 * spots. While it is held, Carry calls MakeFoam on frames with enough movement and Stroke after
 * each longer rub. MakeFoam starts one sound loop and resets its timer; Update lets the loop fade
 * once no more foam comes, and the face enjoys the wash for as long as the loop exists.
 */
using System.Numerics;

namespace Wubbix.Pet;

/// <summary>Rubs mud off the pet, with foam and squeaks. The jelly feels the finger that holds it.</summary>
public sealed class Sponge : CareTool
{
    private const float Size = 112;

    // Units of the world; for foam in one frame.
    private const float ShortestStroke = .2f, LeastFoam = .01f;

    private const float SoundFading = .5f;

    /// <summary>Clean skin squeaks on so many turns of the hand.</summary>
    private const float SqueakChance = .4f;

    private static readonly Choreography Moves = NudgesAndLifts();

    private readonly Particles soapBubbles = new("soap");
    private AudioSource? loopAS;
    private float zipFadeTimer;
    private Vector3 lastStroke;

    private Sponge() : base("tools/sponge", Size, Moves) { }

    /// <summary>None until the pet's scene is there.</summary>
    public static Sponge? Instance => Stage.Current.Scenes.Get<Sponge>();

    public static Node Build()
    {
        var sponge = new Sponge();
        return sponge.Assemble("Sponge", new Node("SoapBubbles") { sponge.soapBubbles });
    }

    public bool IsCurrentlyInUse() => Now == State.DRAG;

    protected override Vector3 RestPlace => WashRoomMenu.Instance!.GetSpongPos();
    protected override int LookPriority => 200;

    /// <summary>Leads a beginner from the sponge over the mud.</summary>
    public void ShowFinger()
    {
        if (UserData.OnboardingState != PetOnboardingState.FirstWash || Now != State.IDLE) return;
        // Sorted by height, so that the hand goes from the sponge to the lowest spot, past the
        // middle one and on to the highest. Five spots give the indices 0, 2 and 4, two give both,
        // and a single one is shown alone.
        List<Node> spots = [.. DirtManager.Instance!.DirtItems.Where(static spot => spot.IsActive).Select(static spot => spot.Node).OrderBy(static spot => spot.Position.Y)];
        if (spots.Count == 0) return;
        List<Node> path = [Node, spots[0]];
        if (spots.Count >= 3) path.Add(spots[spots.Count / 2]);
        if (spots.Count >= 2) path.Add(spots[^1]);
        FingerPanel.Instance?.ShowPath(path, 1.2f, 1.8f);
    }

    protected override void SetState(State next)
    {
        // Comes first because ShowFinger looks at Now and gives up unless the sponge is idle.
        base.SetState(next);
        if (next == State.IDLE) ShowFinger();
        // Bubbles end with the drag, but the sound is left to FadeSound.
        if (next != State.DRAG) soapBubbles.Stop();
    }

    protected override void OnTaken()
    {
        if (UserData.OnboardingState == PetOnboardingState.FirstWash) FingerPanel.Instance?.Hide();
        AudioManager.Instance.Play("JellyPlopSmall");
    }

    protected override void OnLetGo() => SetState(State.RETURN);

    protected override void Carry()
    {
        base.Carry();
        if (grip.Movement.Length() > LeastFoam) MakeFoam();
        else soapBubbles.Stop();
        if (grip.HasRubbed(ShortestStroke)) Stroke();
    }

    public override void Update()
    {
        base.Update();
        FadeSound();
        // Stays true through the fading, so short stops of the hand don't make the face flicker.
        PetFace.Instance?.EnjoyWashing(loopAS is not null);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Ends the loop at once, without the fading that Update would give it.
        StopSound();
        PetFace.Instance?.EnjoyWashing(false);
    }

    private void MakeFoam()
    {
        Foam.Instance?.Rub(Node.Position);
        soapBubbles.Play();
        // Reuses a loop that is still fading, so quick strokes don't pile up sounds; the timer set
        // to 0 below brings its volume back.
        loopAS ??= AudioManager.Instance.PlayLoop("SoapBubbles");
        zipFadeTimer = 0;
    }

    private void Stroke()
    {
        DirtManager.Instance!.CheckSponge(col);
        // A negative product means that the hand has turned by more than 90 degrees since the last
        // stroke. lastStroke starts at zero, so the very first stroke can't squeak.
        if (Vector3.Dot(grip.Movement, lastStroke) < 0 && Stage.Random.NextSingle() < SqueakChance)
            AudioManager.Instance.Play("Squeak", .5f, .85f + .4f * Stage.Random.NextSingle(), 0);
        lastStroke = grip.Movement;
    }

    /// <summary>The rubbing is heard until shortly after the sponge stops.</summary>
    private void FadeSound()
    {
        if (loopAS is null) return;
        zipFadeTimer += Clock.Delta;
        // At .25 of the .5 seconds the volume is half of the general one.
        if (zipFadeTimer > SoundFading) StopSound();
        else loopAS.Volume = AudioManager.Instance.Volume * (1 - zipFadeTimer / SoundFading);
    }

    private void StopSound()
    {
        loopAS?.Stop();
        loopAS = null;
    }
}
