/*
 * Decides when moles come, of which type and where, and what a touch does to them. StartNewGame or
 * ContinueCurrentGame enters PLAY; from then on Update advances timePassed, sends up a mole once
 * nextSpawningTime is behind it, and hits what the held finger is on. A hit goes to the mole, then
 * to the manager, which books the coins and uses up the hammer, and then quickens the game. With
 * no hits left the state is END and the manager takes over, until Clear sets it to OFF.
 */
namespace Wubbix.Minigames;

/// <summary>Moles pop up in the pet's belly until the player has no hits left.</summary>
public sealed partial class HitTheMoleGame : Component, IUpdated, IPressed
{
    public enum State
    {
        OFF = 0,
        PLAY = 1,
        END = 3,
    }

    // Seconds.
    private const float BASE_SPAWNING_INTERVAL = 3, ShortestInterval = .5f;

    /// <summary>Each hit brings the next mole sooner, and lets it stay shorter.</summary>
    private const float PowerStep = .1f, HighestPower = 2, LifetimeStep = .05f, ShortestLifetime = .2f, LowestPower = .1f;

    private readonly List<float> typeWeights = [];
    private Touch? touch;
    private float timePassed, nextSpawningTime, moleLifeTimeModifier, spawningPower;

    public State Now { get; private set; }
    public IReadOnlyList<MoleHole> Holes => holes;

    // ---- the manager's side

    public void StartNewGame()
    {
        ResetGameData();
        Go();
    }

    /// <summary>The player has got more hits for the same game, which begins slowly again.</summary>
    public void ContinueCurrentGame()
    {
        ReadSettings();
        // timePassed keeps its value, so a random mole is already due and follows Go's regular one
        // at the next update.
        nextSpawningTime = 0;
        Go();
    }

    public void Clear()
    {
        foreach (var hole in holes) hole.Mole.DisableMole();
        manager.UiController.Reset();
        ShowHoles(false);
        touch = null;
        Now = State.OFF;
    }

    private void Go()
    {
        Now = State.PLAY;
        ShowHoles(true);
        pet.Mood = "eager";
        SpawnMoleAtRandomHole(MoleType.Regular);
    }

    private void ResetGameData()
    {
        Clear();
        ReadSettings();
        timePassed = 0;
        nextSpawningTime = 1;
    }

    private void ReadSettings()
    {
        moleLifeTimeModifier = FirebaseHelper.GetFloat("HitTheMoleLifetimeModifier", 1);
        // The pause between moles is divided by this, so it must stay above zero.
        spawningPower = Math.Max(LowestPower, FirebaseHelper.GetFloat("HitTheMoleSpawningPower", 1));
        typeWeights.Clear();
        typeWeights.AddRange(FirebaseHelper.GetFloats("WeightedRandomMoleTypes", "0.6,0.25,0.15"));
    }

    // ---- frames

    public void Update()
    {
        FollowTheLastHit();
        if (Now != State.PLAY) return;
        timePassed += Clock.Delta;
        if (nextSpawningTime < timePassed) SpawnNext();
        // Checked every frame and not just at the press: a finger that stays down also hits a mole
        // that comes up under it.
        if (touch is { } finger && FindUnder(finger) is { } hole) HitMole(hole.Mole);
    }

    private void SpawnNext()
    {
        SpawnMoleAtRandomHole(GetRandomType());
        float pause = ShortestInterval + (BASE_SPAWNING_INTERVAL - ShortestInterval) * Stage.Random.NextSingle();
        // With a random .5 the pause is 1.75 seconds; at a power of 1.4, after four hits from 1,
        // the mole comes in 1.25.
        nextSpawningTime = timePassed + pause / spawningPower;
    }

    /// <summary>Nothing comes when every hole is taken.</summary>
    public void SpawnMoleAtRandomHole(MoleType type)
    {
        if (GetRandomVacantHole() is not { } hole) return;
        hole.Mole.PopUp(type, BASE_SPAWNING_INTERVAL * moleLifeTimeModifier);
        AudioManager.Instance.Play("MoleUp");
    }

    private MoleHole? GetRandomVacantHole()
    {
        int vacant = 0;
        foreach (var hole in holes)
            if (!hole.IsOccupied) vacant++;
        // Counts off vacant holes only: if the second, fifth and seventh are free and 1 is drawn,
        // the fifth is returned.
        int chosen = vacant > 0 ? Stage.Random.Next(vacant) : -1;
        foreach (var hole in holes)
            if (!hole.IsOccupied && chosen-- == 0) return hole;
        return null;
    }

    public MoleType GetRandomType()
    {
        float sum = 0;
        for (int i = 0; i < typeWeights.Count; i++) sum += typeWeights[i];
        if (sum <= 0) return MoleType.Regular;
        float chosen = Stage.Random.NextSingle() * sum;
        // With weights .6, .25 and .15, a draw of .7 leaves .1 after the first and ends at index
        // 1. Weights needn't add up to 1.
        for (int i = 0; i < typeWeights.Count && i <= (int)MoleType.Kaboom; i++)
            if ((chosen -= typeWeights[i]) <= 0) return (MoleType)i;
        return MoleType.Regular;
    }

    // ---- hitting

    void IPressed.OnPress(Touch touch)
    {
        // Only the first finger can hit moles until it is lifted; others merely swing the hammer.
        this.touch ??= touch;
        if (Now == State.PLAY) Swing(touch);
    }

    void IPressed.OnRelease(Touch touch)
    {
        if (this.touch == touch) this.touch = null;
    }

    private MoleHole? FindUnder(Touch finger)
    {
        // The lowest holes are the nearest: their moles stand before the others.
        for (int i = holes.Length - 1; i >= 0; i--)
            if (holes[i].Mole.IsUnder(finger)) return holes[i];
        return null;
    }

    public void HitMole(Mole mole)
    {
        // Must come first: the mole leaves its Active state, so a held finger can't hit it again
        // in the next frame.
        mole.OnHit();
        manager.Hit(mole.Type);
        ShowHit(mole);
        IncreaseSpawnRate();
        DecreaseShowingTime();
        if (HitTheMoleManager.GetHitsLeft() <= 0) OnOutOfHits();
    }

    private void IncreaseSpawnRate()
    {
        // The limit is tested before the step, so the power can end up to one step above it.
        if (spawningPower <= HighestPower) spawningPower += PowerStep;
    }

    private void DecreaseShowingTime()
    {
        if (moleLifeTimeModifier >= ShortestLifetime) moleLifeTimeModifier -= LifetimeStep;
    }

    private void OnOutOfHits()
    {
        Now = State.END;
        manager.GameOver();
    }
}
