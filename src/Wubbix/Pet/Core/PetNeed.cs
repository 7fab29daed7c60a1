namespace Wubbix.Pet;

/// <summary>One need of the pet: 0 is empty, 1 is satisfied.</summary>
internal sealed class PetNeed(string name, float first)
{
    /// <summary>Care that comes so near to the top fills the need.</summary>
    private const float NearlyFull = .985f;

    private readonly string valueKey = "status." + name, dateKey = "update." + name, changeKey = "change." + name;

    public float Value { get; set; }

    /// <summary>Up to when time has been taken into account. In the future it holds the need till then.</summary>
    public DateTime LastUpdate { get; set; }

    /// <summary>What care has really added since it was last paid for, also in earlier runs.</summary>
    public float Change { get; set; }

    public void Add(float amount)
    {
        float old = Value, wanted = old + amount;
        Value = amount > 0 && wanted >= NearlyFull ? 1 : Math.Clamp(wanted, 0, 1);
        if (amount > 0) Change += Value - old;
        var now = Stage.Current.Clock.UtcNow;
        if (LastUpdate < now) LastUpdate = now;
    }

    /// <summary>A clock that was ahead for a while would otherwise hold the need until that time comes round.</summary>
    public void HoldNoLongerThan(DateTime latest)
    {
        if (LastUpdate > latest) LastUpdate = latest;
    }

    public float HoursSince(DateTime now) => (float)(now - LastUpdate).TotalHours;

    public void Load()
    {
        Value = Stage.Current.Preferences.GetFloat(valueKey, first);
        LastUpdate = GameUtils.GetPrefsDate(dateKey, Stage.Current.Clock.UtcNow);
        Change = Stage.Current.Preferences.GetFloat(changeKey, 0);
    }

    public void SaveValue()
    {
        Stage.Current.Preferences.SetFloat(valueKey, Value);
        Stage.Current.Preferences.SetFloat(changeKey, Change);
    }

    public void SaveDate() => GameUtils.SetPrefsDate(dateKey, LastUpdate);
}
