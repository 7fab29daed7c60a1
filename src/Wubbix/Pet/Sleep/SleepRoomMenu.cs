using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet sleeps.</summary>
public sealed partial class SleepRoomMenu : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static SleepRoomMenu? Instance => Stage.Current.Scenes.Get<SleepRoomMenu>();

    /// <summary>Puts the pet to bed and wakes it.</summary>
    public Node LampButton { get; } = new("LampButton", Rect.Centre(0, 0));

    public static Node Build() => new("SleepRoomMenu", Rect.Fill()) { new SleepRoomMenu() };

    /// <summary>Lays the room out for a pet that sleeps or is awake.</summary>
    public void SetSleep(bool sleep) { }

    /// <summary>The bed as it is when nobody has just gone to sleep or woken up.</summary>
    public void SetIdleSleepingBed(bool sleeping) { }

    /// <summary>The lamp asks to be switched.</summary>
    public void LampCTA() { }

    public void ShowFinger() { }

    public void SetUiVisability(bool show) { }

    /// <summary>The pet has been loved to the end.</summary>
    public void FinishedLoveAnimSuccessfully() { }

    /// <summary>Counts what is new on the way to the dress room.</summary>
    public void SetCountNewBadge() { }
}
