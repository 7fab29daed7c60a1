using Engine;

namespace Wubbix.Pet;

/// <summary>The room where the pet is played with.</summary>
public sealed partial class PlayRoomMenu : RoomMenu
{
    /// <summary>None until its scene is there.</summary>
    public static PlayRoomMenu? Instance => Stage.Current.Scenes.Get<PlayRoomMenu>();

    public static Node Build() => new("PlayRoomMenu", Rect.Fill()) { new PlayRoomMenu() };

    /// <summary>Points at what there is to play with.</summary>
    public void ShowFinger() { }

    /// <summary>Starts the dance.</summary>
    public void OnRhythmPress() { }

    /// <summary>Starts the game in which the pet repeats what it hears.</summary>
    public void OnVoiceRecordPressed() { }
}
