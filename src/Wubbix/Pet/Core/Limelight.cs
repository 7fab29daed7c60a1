using Wubbix.Ads;

namespace Wubbix.Pet;

/// <summary>Decides what may come up by itself: one thing at a time, and only where the player can see it.</summary>
public sealed class Limelight : Component, IUpdated
{
    /// <summary>Seconds between two offers.</summary>
    private const double Pause = 300;

    /// <summary>Seconds that the player has to look at what a tap has led to.</summary>
    private const float Look = 6;

    private readonly Queue<Action> waiting = new();
    private double lastOffer = double.NegativeInfinity;
    private float lookLeft;

    /// <summary>The player sees the pet in one of its rooms, awake for the first time at least, and nothing lies over it.</summary>
    public static bool IsFree => IsUndisturbed && !WubbixManager.IsCovered && UserData.OnboardingState >= PetOnboardingState.FirstPlay;

    private static Limelight Instance => Stage.Current.Scenes.GetOrAdd<Limelight>(static () => new Node("Limelight") { new Limelight() });

    /// <summary>Between games and rooms, with nothing open that wants an answer.</summary>
    private static bool IsUndisturbed =>
        !ModalPanel.IsAnyActive() && !AppManager.IsBusy && !AdManager.IsPlayingAd
        && WubbixManager.Instance is not { HasMenus: false } && MilestoneProgressionController.Instance is not { IsOpened: true };

    /// <summary>
    /// For offers and presents that come unasked. Ask last, when everything else speaks for it: a yes is a turn taken.
    /// After a no, ask again on the next occasion.
    /// </summary>
    public static bool TryTake()
    {
        var light = Instance;
        bool isNext = light.waiting.Count == 0 && light.lookLeft <= 0 && VisualXPFlyManager.Instance is not { IsFlying: true };
        if (!isNext || !IsUndisturbed || AppManager.IsFirstSession || light.Clock.RealTime - light.lastOffer < Pause) return false;
        light.lastOffer = light.Clock.RealTime;
        return true;
    }

    /// <summary>For what must not be missed: shows it now, or as soon as the player is back with the pet.</summary>
    public static void WhenFree(Action show)
    {
        if (IsFree && Instance is { waiting.Count: 0, lookLeft: <= 0 }) show();
        else Instance.waiting.Enqueue(show);
    }

    /// <summary>Seconds for which the player still looks around where a tap has led to.</summary>
    public static float LookLeft => Instance.lookLeft;

    /// <summary>The player follows a way that the game shows: nothing comes by itself until they have got there and looked around.</summary>
    public static void Follow()
    {
        Instance.lookLeft = Look;
        // A hand that would point elsewhere.
        FingerPanel.Instance?.Hide();
    }

    public void Update()
    {
        if (lookLeft > 0 && IsUndisturbed) lookLeft -= Clock.Delta;
        if (waiting.Count > 0 && lookLeft <= 0 && IsFree) waiting.Dequeue()();
    }
}
