namespace Wubbix.Services;

/// <summary>Notes outside the game, at a time that is set before. What it can't do it answers with an exception.</summary>
public interface INotifications
{
    /// <summary>The player allows the notes of this channel.</summary>
    bool IsEnabled(string channelId);

    /// <summary>Notes of a channel can be switched off together. Each needs one that has been registered.</summary>
    void Register(NotificationChannel channel);

    Task RequestPermissionAsync();

    void Schedule(Reminder reminder);

    /// <summary>None comes any more, and what is still shown leads nowhere.</summary>
    void CancelAll();

    /// <summary>The data of the note that has brought the player back; none when there was none. Once only.</summary>
    string? TakeOpening();
}
