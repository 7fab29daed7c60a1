using Engine;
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

    private static void Open(Stand stand, Node popup) => stand.Canvas.Add(popup);
}
