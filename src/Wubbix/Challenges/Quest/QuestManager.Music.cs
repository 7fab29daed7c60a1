/*
 * Picks the quest's tune, silence or the home music from the state and the player's setting, and
 * keeps the switch on the panel in step with both.
 */
namespace Wubbix.Challenges;

/// <summary>The quest has a tune of its own, which the player can switch off.</summary>
public sealed partial class QuestManager
{
    private const string QUEST_MUSIC_KEY = "QuestMusic", TRACK = "quest-game";
    private const float AFTER_FANFARE = 4.2f;

    private bool IsMusicOn => Stage.Preferences.GetInt(QUEST_MUSIC_KEY, 1) == 1;

    public void ToggleMusic(bool musicOn)
    {
        Stage.Preferences.SetInt(QUEST_MUSIC_KEY, musicOn ? 1 : 0);
        panel.Corners.IsMusicOn = musicOn;
        SetMusic(skipDelay: true);
    }

    private void SetMusic(bool skipDelay)
    {
        bool isSilent = state is State.Inactive or State.Summary or State.Reward;
        bool isOn = IsMusicOn && !isSilent;
        panel.Corners.MusicUsable = !isSilent && state != State.NoEnergy;
        // Silence belongs to a quest that still runs; once it is inactive the home music returns.
        string track = isOn ? TRACK : IsActive ? MusicManager.Silence : MusicManager.Home;
        // Only the tune of the Complete state waits, unless the player has just used the switch.
        MusicManager.Instance.FadeTo(track, state == State.Complete && isOn && !skipDelay ? AFTER_FANFARE : 0);
    }

    private void FadeMusicSwitch()
    {
        if (state is State.Summary or State.Reward or State.NoEnergy) panel.Corners.MusicOpacity = 0;
        else if (panel.Corners.MusicOpacity < .99f) panel.Corners.MusicOpacity += .1f;
    }
}
