/*
 * Fills the tester menu's labels from the live game state whenever the screen is shown, and writes
 * its messages to a line that is only there while it has text. RefreshLabels takes a snapshot, so
 * a value that changes while the screen is open needs another call before its label follows.
 * Disabling the screen empties the message.
 */
using Wubbix.Ads;
using Wubbix.Collections;
using Wubbix.Minigames;
using Wubbix.Pet;

namespace Wubbix.Services;

/// <summary>Takes testers to any state of the game.</summary>
public sealed partial class DebugMenuScreen : Panel
{
    public override void Show()
    {
        base.Show();
        RefreshLabels();
    }

    /// <summary>Back in the game, what has come due meanwhile shows up.</summary>
    public void UserHide()
    {
        Hide();
        if (WubbixManager.Instance?.GetAppState() == WubbixManager.State.Game) return;
        CommonUIManager.DailyRewardPanel?.ShowIfNeeded();
        BottomMenu.Instance?.SetCountNewBadge();
    }

    protected override void OnDisable() => Say("");

    private void RefreshLabels()
    {
        // The cast cuts off the part of a day: 47 hours after the first run give 1.
        PlusDaysText.Text = $"+day ({(int)(Clock.UtcNow - AppManager.FirstRunTime).TotalDays})";
        PlusLevelText.Text = $"+level ({UserData.CurrentLevel + 1})";
        stickersText.Text = $"Stickers Debug: {(StickersCreateData.IsDebugMode ? "On" : "Off")}";
        internetText.Text = $"Internet: {(HasInternet ? "On" : "Off")}";
        htmHitsInput.Text = HitTheMoleManager.GetHitsLeft().ToString();
        noAdsText.Text = $"Ads: {(ApplicationHelper.DebugNoAds ? "Off" : "On")}";
        dirtOff.Active = !DirtManager.IsDirtAndSickEnabled;
    }

    private void Say(string message, bool isFault = false)
    {
        errorText.Text = message;
        errorText.Style = Small with { Color = isFault ? Palette.DeepTomato : Palette.Ink, Wrap = true };
        messageLine.Active = message.Length > 0;
    }
}
