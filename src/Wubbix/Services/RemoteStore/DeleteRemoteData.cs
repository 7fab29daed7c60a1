/*
 * Stands between the start and the player's progress: InitRemoteStore gets an action and calls it
 * once the question is settled. If there is nothing to load, that happens at once; otherwise the
 * popup shows two pages, the question and a second one that confirms deleting. Both answers go
 * through Settle, and hiding the panel is what lets the caller go on. The decision is kept in the
 * preferences, so it is asked for once.
 */
namespace Wubbix.Services;

/// <summary>Asks a player for whom progress is kept outside of the device whether to go on with it.</summary>
public sealed class DeleteRemoteData : Panel
{
    private const string ReadyKey = "RemoteStoreReady";
    private const float Top = 540, Height = 340;

    private static readonly TextStyle Words = new(18) { Weight = 134, LineHeight = 1.75f, Wrap = true };

    private readonly PopupLook look = new("I know you!", Top, Height) { RibbonWidth = 360 };
    private readonly Node[] popups;
    private Action? finalizationAction;

    private DeleteRemoteData() => popups =
    [
        BuildPage("Question", "services/old-photo", "There is progress of yours.\nShall we go on with it?",
            PaperButton.Primary("LoadButton", look.At(300, Height, 250, 82), "Play on", OnLoadData),
            PaperButton.Quiet("ResetButton", look.At(300, Height + 94, 220, 60), "Start new", () => SetPopup(1))),
        BuildPage("Sure", "services/new-parcel", "It will be gone forever.",
            PaperButton.Primary("KeepButton", look.At(300, Height, 250, 82), "Keep it!", () => SetPopup(0)),
            PaperButton.Quiet("DeleteButton", look.At(300, Height + 94, 220, 60), "Delete", ResetData)),
    ];

    /// <summary>The player has decided, or there was nothing to decide.</summary>
    public static bool IsRemoteStoreReady() => Stage.Current.Preferences.GetInt(ReadyKey) == 1;

    public static Node Build()
    {
        var popup = new DeleteRemoteData();
        return PopupFrame.Build("DeleteRemoteData", popup.look, popup, popup.popups);
    }

    /// <param name="finalizationAction">Called once, when there is nothing left to ask.</param>
    public void InitRemoteStore(Action finalizationAction)
    {
        this.finalizationAction = finalizationAction;
        // Any mode but 1, or nothing to load, counts as decided and is stored. LoadRemoteData
        // answers false here, so the player goes straight on.
        if (FirebaseHelper.GetInt("RemoteDataResetMode", 1) != 1 || !RemoteStore.LoadRemoteData()) SetRemoteStoreReady();
        if (IsRemoteStoreReady())
        {
            Finish();
            return;
        }
        Show();
        AppManager.AnalyticsEvent("RemoteStoreOptionInit");
    }

    public override void Show()
    {
        base.Show();
        // Starts at the question each time, even if the panel was left on the page that confirms
        // deleting.
        SetPopup(0);
    }

    public override void Hide()
    {
        base.Hide();
        // However the panel gets hidden, the caller goes on; without this the start would wait for
        // an action that never comes.
        Finish();
    }

    public void OnLoadData() => Settle(RemoteStore.Load, "RemoteStoreOptionLoad");
    public void ResetData() => Settle(RemoteStore.ResetRemoteData, "RemoteStoreOptionReset");

    public void SetPopup(int popup)
    {
        // Page 0 asks and page 1 makes sure, in the order in which the constructor lists them.
        for (int i = 0; i < popups.Length; i++) popups[i].Active = i == popup;
    }

    private static void SetRemoteStoreReady()
    {
        Log.Message("RemoteStoreInfo.SetRemoteStoreReady");
        Stage.Current.Preferences.SetInt(ReadyKey, 1);
    }

    private void Settle(Action answer, string told)
    {
        // The answer and the ready mark come before Hide, because Hide runs the caller's action,
        // which should find the matter settled.
        answer();
        SetRemoteStoreReady();
        Hide();
        AppManager.AnalyticsEvent(told);
    }

    private void Finish()
    {
        var action = finalizationAction;
        // Cleared before the call, so hiding the panel again, or from within the action, doesn't
        // run it twice.
        finalizationAction = null;
        action?.Invoke();
    }

    private Node BuildPage(string name, string picture, string text, params Node[] buttons)
    {
        var page = new Node(name, Rect.Fill())
        {
            new Node("Picture", look.At(300, 128, 130, 130)) { new Image(picture) },
            new Node("Text", look.At(300, 236, 420, 70)) { new Label(text, Words) },
        };
        foreach (var button in buttons) page.Add(button);
        return page;
    }
}
