using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>
/// Turns a lack of cleanliness into things to be removed: mud on the pet, what it leaves on the floor, and now and then a
/// sickness. They only ever get more by themselves.
/// </summary>
public sealed partial class DirtManager : Component
{
    /// <summary>Seconds without new trouble after something has been wiped up or healed.</summary>
    private const float Peace = 45;

    /// <summary>A last trouble at this second disturbs no new one.</summary>
    private const float LongAgo = -200;

    private readonly Node petDirtChildren = new("PetDirtChildren");
    private readonly List<DirtItem> dirtItems = [];
    private readonly List<PoopItem> poopItems = [];
    private readonly Sickness sickness = new();
    private readonly List<Cleanable> candidates = [];

    private float lastPoopTime = LongAgo;

    /// <summary>False while the dirt of the last visit comes back, which makes no noise.</summary>
    private bool ready;

    /// <summary>None until the pet's scene is there.</summary>
    public static DirtManager? Instance => Stage.Current.Scenes.Get<DirtManager>();

    /// <summary>Testers can do without.</summary>
    public static bool IsDirtAndSickEnabled { get => Stage.Current.One<Switch>().IsOn; set => Stage.Current.One<Switch>().IsOn = value; }

    public IReadOnlyList<DirtItem> DirtItems => dirtItems;

    public bool HasPoop => poopItems.Exists(static poop => poop.IsActive);

    /// <summary>The mud has gone, but not all trouble with it.</summary>
    public bool IsPartiallyClean => !dirtItems.Exists(static spot => spot.IsActive) && (sickness.IsActive || HasPoop);

    /// <summary>Whether this room shows dirt at all.</summary>
    public bool ShowDirt { set => petDirtChildren.Active = value && IsDirtAndSickEnabled; }

    /// <summary>Makes the pet as dirty as it is by now.</summary>
    public void ReadStatus()
    {
        int max = dirtItems.Count, have = 0;
        foreach (var spot in dirtItems)
            if (spot.IsActive) have++;
        if (EnableSickness)
        {
            max += sickness.GetValue();
            if (sickness.IsActive) have += sickness.GetValue();
        }
        if (EnablePoop)
        {
            max += PoopMax;
            have += ValueOfPoops();
        }
        for (int target = Target(max), added = 1; have < target && added > 0; have += added) added = AddDirt(forcePoop: false);
    }

    /// <summary>Something new is wrong. Tells how much dirt it stands for; 0 when there is no room for more.</summary>
    public int AddDirt(bool forcePoop)
    {
        FindCandidates(forcePoop);
        if (candidates.Count == 0) return 0;
        var next = Choose();
        if (ready && next is PoopItem)
        {
            lastPoopTime = (float)Clock.Time;
            if (AppManager.Ready && !ModalPanel.IsAnyActive()) AudioManager.Instance.Play("PufferPop");
        }
        next.Add();
        return next.GetValue();
    }

    /// <summary>The next trouble may come at once.</summary>
    public void EndPeace() => lastPoopTime = LongAgo;

    public void Clear()
    {
        foreach (var spot in dirtItems) spot.Remove();
        foreach (var poop in poopItems) poop.Remove();
        sickness.Remove();
    }

    protected override void OnStart()
    {
        SpreadOverScreen();
        if (Slimer.Instance is { } slimer)
            foreach (var spot in dirtItems) spot.RideOn(slimer);
        Clear();
        ReadStatus();
        ready = true;
    }

    private static int Target(int max) =>
        UserData.OnboardingState < PetOnboardingState.FirstWash ? 0 : (int)Math.Round((double)((1 - PetStatus.Cleanliness) * max), MidpointRounding.ToEven);

    private void FindCandidates(bool forcePoop)
    {
        candidates.Clear();
        if (!forcePoop)
            foreach (var spot in dirtItems)
                if (!spot.IsActive) candidates.Add(spot);
        bool isPeaceful = (float)Clock.Time - lastPoopTime <= Peace;
        var room = WubbixManager.Instance?.GetAppState();
        if (EnableSickness)
        {
            if (!isPeaceful && MayFallSick(room)) candidates.Add(sickness);
        }
        else if (!isPeaceful && MayLeavePoop(room))
        {
            for (int i = 0; i < PoopCount; i++)
                if (!poopItems[i].IsActive) candidates.Add(poopItems[i]);
        }
    }

    /// <summary>Beginners find the mud where they are shown to look for it. A sickness can't wait.</summary>
    private Cleanable Choose()
    {
        if (UserData.OnboardingState <= PetOnboardingState.FirstWash) return candidates[0];
        return candidates.Contains(sickness) ? sickness : GameUtils.RandomItem(candidates)!;
    }

    private int ValueOfPoops()
    {
        int value = 0;
        foreach (var poop in poopItems)
            if (poop.IsActive) value += poop.GetValue();
        return value;
    }

    private sealed class Switch
    {
        public bool IsOn = true;
    }
}
