using System.Globalization;
using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>For testers: the question about tracking as other platforms ask it, once for each player. Its answers go the way of theirs.</summary>
public sealed class DebugTrackingRequestPanel : Panel
{
    private const string Question = "This will allow us to optimize content to better suit your interests.";

    private const float Top = 520, Height = 300;

    /// <returns>True when the remote value "TestTracking" wants the question, and the player hasn't answered it yet.</returns>
    public static bool AskIfTested()
    {
        if (!FirebaseHelper.GetBool("TestTracking", false) || Stage.Current.Preferences.Has("TrackingAuth")) return false;
        Activate();
        return true;
    }

    public static void Activate() => Stage.Current.Scenes.GetOrAdd<DebugTrackingRequestPanel>(Build).Show();

    public static void Deactivate() => Stage.Current.Scenes.Get<DebugTrackingRequestPanel>()?.Hide();

    private static Node Build()
    {
        var panel = new DebugTrackingRequestPanel();
        var look = new PopupLook("May we track you?", Top, Height) { RibbonWidth = 410, PetMood = "curious" };
        var canvas = Canvas.BuildApart("DebugTrackingCanvas", depth: 50, hidesOthers: false);
        canvas.Add(PopupFrame.Build("DebugTrackingRequestPanel", look, panel,
            Cinema.BuildTape("Test question", look.At(300, 76, 508, 46)),
            new("Subtitle", look.At(300, 166, 420, 110)) { new Label(Question, new TextStyle(18) { Weight = 134, LineHeight = 1.7f, Wrap = true }) },
            PaperButton.Secondary("BtnAllow", look.At(190, Height, 200, 70), "Allow", () => Answer(TrackingAuthStatus.Authorized)),
            PaperButton.Secondary("BtnDecline", look.At(410, Height, 200, 70), "Decline", () => Answer(TrackingAuthStatus.Denied))));
        return canvas.Parent!;
    }

    private static void Answer(TrackingAuthStatus status)
    {
        Deactivate();
        TrackingHelper.Instance.SetAuthorizationStatus(((int)status).ToString(CultureInfo.InvariantCulture));
    }
}
