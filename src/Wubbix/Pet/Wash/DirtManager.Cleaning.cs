namespace Wubbix.Pet;

/// <summary>Whatever is removed makes the pet cleaner.</summary>
public sealed partial class DirtManager
{
    /// <summary>As clean as the pet can be while anything is left. Whatever comes nearer to the top fills the gauge, which pays.</summary>
    private const float NearlyClean = .98f;

    /// <summary>The pet is well again.</summary>
    public event Action? OnHeal;

    /// <summary>One stroke over the mud.</summary>
    public void CheckSponge(Shape sponge)
    {
        int removed = 0;
        foreach (var spot in dirtItems)
        {
            if (!spot.IsActive || !spot.CheckSponge(sponge)) continue;
            removed += spot.GetValue();
            Foam.Instance?.Burst(spot.Node.Position);
            AudioManager.Instance.Play("BubblePop");
        }
        AddChange(removed);
    }

    public void CheckToiletPaper(Shape paper)
    {
        int removed = 0;
        foreach (var poop in poopItems)
        {
            if (!poop.IsActive || !poop.CheckToiletPaper(paper)) continue;
            removed += poop.GetValue();
            lastPoopTime = (float)Clock.Time;
            AudioManager.Instance.Play("PaperWipe");
        }
        AddChange(removed);
        SpeechBubblesController.ShowIfNeeded();
    }

    public void Heal()
    {
        sickness.Remove();
        lastPoopTime = (float)Clock.Time;
        PetFace.Instance?.Heal();
        float shortest = FirebaseHelper.GetFloat("SickIntervalHoursMin", 24);
        NextSicknessTime = Clock.UtcNow.AddHours(shortest + (LongestHealth - shortest) * Stage.Random.NextSingle());
        AddChange(sickness.GetValue());
        OnHeal?.Invoke();
        AppManager.AnalyticsEvent("SicknessHealed");
        UserData.LastHealingDeviceIndex++;
    }

    /// <summary>However the pet is cared for, it is clean when nothing is left, and not before.</summary>
    private void AddChange(int removed)
    {
        if (removed == 0) return;
        int left = dirtItems.Count(static spot => spot.IsActive) + (sickness.IsActive ? sickness.GetValue() : 0) + ValueOfPoops();
        float clean = PetStatus.Cleanliness, gain = (1 - clean) * removed / (removed + left);
        PetStatus.AddCleanliness(left == 0 ? gain : Math.Clamp(NearlyClean - clean, 0, gain));
        SpeechBubblesController.ShowIfNeeded();
    }
}
