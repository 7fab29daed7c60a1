namespace Wubbix.Services;

/// <summary>Notes outside the game, at a time that is set before. What it can't do it answers with an exception.</summary>
public interface INotifications
{
    /// <summary>The player allows them.</summary>
    bool IsEnabled { get; }

    Task RequestPermissionAsync();

    void Schedule(Reminder reminder);

    /// <summary>None comes any more, and what is still shown leads nowhere.</summary>
    void CancelAll();

    /// <summary>The data of the note that has brought the player back; none when there was none. Once only.</summary>
    string? TakeOpening();
}
