namespace Wubbix.Services;

/// <summary>A service that stands in for one in the net. Testers can have it fail.</summary>
public abstract class LocalService
{
    private readonly string setting;

    private Trouble? wanted;

    protected LocalService() => setting = "Trouble." + GetType().Name;

    /// <summary>Until told otherwise, it suffers from what a setting such as "Trouble.TestStore" says, as a number.</summary>
    public Trouble Trouble { get => wanted ?? (Trouble)FirebaseHelper.GetInt(setting, 0); set => wanted = value; }
}
