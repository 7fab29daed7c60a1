using Engine;
using Wubbix.App;
using Wubbix.Services;
using Wubbix.Ui;

namespace Screens;

/// <summary>The popups that every room shares.</summary>
[Exhibits]
static class CommonPopups
{
    public static void QuitQuestion(Stand stand) => Open(stand, AppQuitPopup.Build());

    public static void QuitQuestionLeaves(Stand stand)
    {
        var popup = AppQuitPopup.Build();
        Open(stand, popup);
        stand.Later(.8f, popup.Get<AppQuitPopup>()!.Hide);
    }

    public static void Settings(Stand stand)
    {
        var popup = SettingsPopup.Build();
        Open(stand, popup);
        popup.Get<SettingsPopup>()!.Show();
    }

    public static void SettingsQuiet(Stand stand)
    {
        MusicManager.Instance.SetVolume(0);
        AudioManager.Instance.SetVolume(0, false);
        Settings(stand);
    }

    public static void Busy(Stand stand) => Open(stand, BusyOverlay.Build());

    private static void Open(Stand stand, Node popup) => stand.Canvas.Add(popup);
}
