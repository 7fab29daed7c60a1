namespace Wubbix.Ui;

/// <summary>Switches music and effects on and off; its node's name tells analytics on which screen.</summary>
public sealed class AudioMusicToggles(Node musicOff, Node sfxOff) : Component
{
    // A level above this counts as on.
    private const float Audible = 0.5f;

    private static bool IsMusicOn => MusicManager.Instance.Volume > Audible;
    private static bool IsSFXOn => AudioManager.Instance.Volume > Audible;

    /// <summary>Shows the marks that fit the levels; screens call it when they open.</summary>
    public void Refresh()
    {
        musicOff.Active = !IsMusicOn;
        sfxOff.Active = !IsSFXOn;
    }

    public void OnToggleMusic()
    {
        MusicManager.Instance.SetVolume(IsMusicOn ? 0 : 1);
        Report("ToggleMusic", IsMusicOn);
    }

    public void OnToggleSFX()
    {
        AudioManager.Instance.SetVolume(IsSFXOn ? 0 : 1, true);
        Report("ToggleSFX", IsSFXOn);
    }

    private void Report(string name, bool isOn)
    {
        Refresh();
        AudioManager.Instance.PlayBtnClick();
        AppManager.AnalyticsEvent(name, new() { ["state"] = isOn ? "on" : "off", ["screen"] = Node.Name });
    }
}
