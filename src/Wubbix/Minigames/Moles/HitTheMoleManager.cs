namespace Wubbix.Minigames;

/// <summary>The days on which moles live in the pet.</summary>
public sealed partial class HitTheMoleManager
{
    public static HitTheMoleManager Instance => Stage.Current.One<HitTheMoleManager>();

    public static bool IsActive => false;

    /// <summary>The moles have the pet right now.</summary>
    public static bool IsCurrentlyOpen => false;
    public static int DaysLeftToEventStart => 0;

    /// <summary>The play room has a way to it.</summary>
    public static bool IsMainIconEnabled => false;

    /// <summary>When the player got the last free hits. Local time.</summary>
    public DateTime? LastAddHitsTime => null;

    public void OpenGame() { }

    /// <summary>Invites players who have overlooked the moles.</summary>
    public void ShowIfNeeded() { }
}
