/*
 * Runs the sending of a gift: whether it may start, which colours were picked, the link that is
 * shared and the coins paid for it. Init checks the slime and the connection, reads the reward's
 * settings and has Open called, directly or by way of the pet. The colour handlers keep the
 * choices that CreateLongGiftLink later writes into the link. OnShare passes the outcome of
 * sharing to PostShareGiftHandler, which pays if EligibleForCoins agrees. OnFinalize closes the
 * panel and gives the pet its body back.
 */
using SkiaSharp;
using Wubbix.Pet;
using Wubbix.Services;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>The player wraps one of their slimes and sends it to a friend.</summary>
public sealed partial class GiftCreator : Component
{
    private const string LastCreditsKey = "LastGiftCreditCoinsTime";

    private SlimeUIElement slime;
    private SKColor boxColor = Palette.Tomato, ribbonColor = Palette.Marigold;
    /// <summary>
    /// Read again with each Init. All three fall back to 0, and a mode or an amount of 0 means that
    /// no coins are paid.
    /// </summary>
    private int giftCreditMode, giftCreditCoins, giftCreditMinTimelapse;
    private bool giftCreditGiven;

    /// <summary>None before the main scene is there.</summary>
    public static GiftCreator? Instance => Stage.Current.Scenes.Get<GiftCreator>();

    /// <summary>
    /// Set by Open and not by Init, which may return true while the pet has yet to call Open.
    /// </summary>
    public bool IsActive { get; private set; }

    /// <summary>Only what the player has made can be given away.</summary>
    public static bool IsGiftAvailable(SlimeUIElement slime) => FirebaseHelper.IsInitialized && slime is { IsLocal: true, IsUser: true };

    /// <returns>False when it can't be sent now.</returns>
    /// <exception cref="ArgumentException">The slime isn't one of the player's own.</exception>
    public bool Init(SlimeUIElement slime)
    {
        // A panel that is open keeps its slime and its reward; a second call changes nothing.
        if (IsActive) return false;
        giftCreditGiven = false;
        giftCreditMode = FirebaseHelper.GetInt("CreditsGiftMode", 0);
        giftCreditCoins = FirebaseHelper.GetInt("CreditsGift", 0);
        giftCreditMinTimelapse = FirebaseHelper.GetInt("CreditsGiftMinTimelapse", 0);
        Stage.Preferences.SetInt("GiftSendUsed", 1);
        if (!IsGiftAvailable(slime)) throw new ArgumentException($"Slime is not gift compatible. isLocal={slime.IsLocal}, isUser={slime.IsUser}");
        if (OutsideServices.Current.InternetReachability == NetworkReachability.NotReachable)
        {
            InAppMessage.Show("No internet connection. Please connect.");
            return false;
        }
        this.slime = slime;
        // With a pet in the scene, Open is left to LendBody to call; without one the panel opens
        // at once.
        if (WubbixManager.Instance is { } pet) pet.LendBody("GiftCreate", Open);
        else Open();
        return true;
    }

    public void OnChangeBoxColor(SKColor color)
    {
        // Kept beside the box's own colour, because the link is written from this field while the
        // box is only fading towards it.
        boxColor = color;
        stage.Box.FadeBox(color);
        ShowNext(boxColorNextButton);
    }

    public void OnChangeRibbonColor(SKColor color)
    {
        ribbonColor = color;
        stage.Box.FadeRibbon(color);
        ShowNext(ribbonColorNextButton);
    }

    public void OnChangeBoxColorNext() => Run(CloseBox());

    public void OnChangeRibbonColorNext() => ShowStep(Step.Send);

    public void OnShare(string shareType)
    {
        try
        {
            // The link is made here, and making it reads the slime's file. If that fails, the
            // player is told and the method ends before anything is shared or paid.
            AppManager.InitShare("", "ShareGift", $"I made a slime for you! Open it in {Game.Name}:\n{CreateLongGiftLink()}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            AppManager.LogException("The slime's file can't be read, so it can't be sent.", e);
            InAppMessage.Show("This slime can't be sent");
            return;
        }
        PostShareGiftHandler(AppManager.OnShareRecording(shareType));
    }

    /// <summary>A memory of the slime, for the player's own pictures.</summary>
    private async void OnSavePicture()
    {
        // The button goes away only once the picture is both drawn and saved; after a failure it
        // stays for another try.
        if (SlimeLegacySocial.Instance?.RenderShareImage(slime) == true && await SlimeLegacySocial.OnSaveRecording()) shareSave.Active = false;
    }

    /// <param name="message">Where the gift went; "Cancel:..." when it didn't.</param>
    public void PostShareGiftHandler(string message)
    {
        AppManager.CrashlyticsLog("After sharing gift");
        if (message.StartsWith("Cancel:", StringComparison.Ordinal)) return;
        stage.Pet.Mood = "love";
        stage.Gift.Play(Motions.Hop);
        if (!EligibleForCoins()) return;
        // Marked before paying, so sharing again in the same opening pays nothing, even when the
        // minimum time is 0. Init clears it.
        giftCreditGiven = true;
        GameUtils.SetPrefsDate(LastCreditsKey, Clock.UtcNow);
        // The coins are added before they are seen to fly, so the payment doesn't depend on a
        // CoinCollector being there.
        Economics.Instance.AddCredits(giftCreditCoins, "Gift", showAnimation: false);
        CoinCollector.Instance?.Fly(stage.Box.Front, giftCreditCoins);
        shareReward.Active = false;
    }

    /// <summary>Sending pays now.</summary>
    public bool EligibleForCoins()
    {
        if (giftCreditMode == 0 || giftCreditCoins <= 0 || giftCreditGiven) return false;
        // Pays when no payment was ever noted, or when more than the set minutes have passed. With
        // 60 set, exactly 60 minutes is still too early.
        return !Stage.Preferences.Has(LastCreditsKey) || (Clock.UtcNow - GameUtils.GetPastDate(LastCreditsKey, DateTime.MinValue)).TotalMinutes > giftCreditMinTimelapse;
    }

    public string CreateLongGiftLink() => new GiftLink(slime.Label, boxColor, ribbonColor, SlimeStorage.GetBase64CompressedSlimeData(slime.Name)).ToString();

    public void OnCancel() => OnFinalize();

    /// <returns>Whether it was open.</returns>
    public bool OnFinalize()
    {
        // Makes a second call harmless: the pet's body is given back once for each opening.
        if (!IsActive) return false;
        IsActive = false;
        Farewell.Hide(Node, GiftStage.FadesOut);
        Economics.Instance.InfoPanelShow(isActive: false);
        WubbixManager.Instance?.TakeBodyBack();
        return true;
    }

    private void Open()
    {
        IsActive = true;
        Node.Active = true;
        AppManager.AnalyticsEvent("GiftCreateInit");
        AppManager.SetAnalyticsScreen("GiftCreate", "Gift");
        // The credits are shown only when there is an amount to win.
        Economics.Instance.InfoPanelShow(isActive: giftCreditCoins > 0);
        ShowOpenBox();
    }
}
