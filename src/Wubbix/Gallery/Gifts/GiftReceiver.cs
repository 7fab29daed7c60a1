using System.Security.Cryptography;
using System.Text;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>Opens the gifts that friends send as links. Nothing is kept of a link that isn't a whole, sound gift.</summary>
public sealed partial class GiftReceiver : Component
{
    private const int LongestUuid = 40, LongestInLog = 80;

    /// <summary>How often each link has come in this run.</summary>
    private readonly Dictionary<string, int> receivedGifts = [];

    private GiftLink? gift;
    private string link = "";
    private SlimeUIElement received;
    private bool hasGems;

    /// <summary>None before the main scene is there.</summary>
    public static GiftReceiver? Instance => Stage.Current.Scenes.Get<GiftReceiver>();

    public bool IsActive { get; private set; }

    /// <summary>With the pet or in the gallery.</summary>
    private static bool IsPlayerFree => Limelight.IsFree || SlimeGallery.IsGalleryActive() && !ModalPanel.IsAnyActive();

    private Slimer Slimer => field ??= Get<Slimer>()!;

    /// <summary>The slime of the gift is among the player's.</summary>
    private bool IsKept => SlimeGalleryBasic.Instance.SlimeUuidExists(Slimer.SlimeUUID);

    private SlimeUIElement Kept => SlimeGalleryBasic.Instance.GetSlimeUIFromUuid(Slimer.SlimeUUID);

    /// <summary>Opens the gift in what the player has copied, or says that there is none.</summary>
    public void OpenCopied()
    {
        string copied = GiftLink.Find(Stage.Platform.Clipboard.Text);
        if (copied.Length > 0) Init(copied);
        else InAppMessage.Show("No gift here yet!\nCopy the link that your friend has sent.");
    }

    /// <summary>Opens the link now, or as soon as the player can see it.</summary>
    public void Bring(string url)
    {
        if (IsPlayerFree) Init(url);
        else Limelight.WhenFree(() => Init(url));
    }

    public void Init(string url)
    {
        if (IsActive) return;
        AppManager.CrashlyticsLog("Init gift receiver: " + url[..Math.Min(url.Length, LongestInLog)]);
        gift = null;
        link = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(url)));
        int count = receivedGifts[link] = receivedGifts.GetValueOrDefault(link) + 1;
        if (count > 1)
        {
            if (count > 2) return;
            ShowUnableMessage();
            AppManager.AnalyticsEvent("GiftRecieveAgain");
            return;
        }
        try
        {
            gift = GiftLink.Read(url);
        }
        catch (NewerGiftException)
        {
            ShowUpdateRequired();
            return;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            AppManager.LogException("Caught Exception in GiftReceiver.Init", e);
            ShowUnableMessage();
            return;
        }
        if (WubbixManager.Instance is { } pet) pet.LendBody("GiftReceive", ShowClosed);
        else ShowClosed();
    }

    public void OnOpenGiftClick()
    {
        if (IsActive && openButton.Active) Run(LoadGift());
    }

    /// <summary>A friend's slime comes with gems in its jar, once.</summary>
    public void OnOpenCan()
    {
        if (!hasGems) return;
        hasGems = false;
        CoinCollector.Instance?.Fly(jarPlace, Economics.Instance.CreditsGiftReceive);
        jarPlace.Play(Motions.Hop);
    }

    /// <summary>The pet becomes the new slime.</summary>
    public void OnClose() => LeaveWithGems(() =>
    {
        Become(received);
        OnFinalize();
    });

    /// <summary>The cross. A gift that was never opened may come again.</summary>
    public void OnCancel()
    {
        if (openButton.Active) receivedGifts.Remove(link);
        LeaveWithGems(() => OnFinalize());
    }

    /// <returns>Whether it was open.</returns>
    public bool OnFinalize()
    {
        if (!IsActive) return false;
        AppManager.CrashlyticsLog("Finalizing gift receiver");
        IsActive = false;
        StopRoutines();
        Farewell.Hide(MainPanel, GiftStage.FadesOut);
        Economics.Instance.InfoPanelShow(isActive: false);
        WubbixManager.Instance?.TakeBodyBack();
        return true;
    }

    public void ShowUpdateRequired() => InAppMessage.Show("This gift requires a newer " + Game.Name);

    public void ShowUnableMessage() => InAppMessage.Show("Unable to open gift" + LabelBelow);

    protected override void OnEnable() => Stage.Keys.Pressed += OnKey;
    protected override void OnDisable() => Stage.Keys.Pressed -= OnKey;

    private string LabelBelow => gift is { Label.Length: > 0 } ? ":\n" + gift.Label : "";

    private void OnKey(Key key)
    {
        if (key == Key.Paste && IsPlayerFree) OpenCopied();
    }

    /// <summary>Whoever hasn't emptied the jar sees the gems fly first.</summary>
    private void LeaveWithGems(Action leave)
    {
        openBoxPanel.Active = false;
        if (!hasGems)
        {
            leave();
            return;
        }
        OnOpenCan();
        GameUtils.DelayedActionInvoke(this, leave, GemsFly);
    }

    private IEnumerator<Wait> LoadGift()
    {
        AppManager.CrashlyticsLog("Loading gift");
        ShowLoading();
        yield return Wait.Frames(2);
        yield return Wait.For(Slimer.WaitForChangeSlime(10));
        if (!Try(Unpack)) yield break;
        if (IsKept && !IsUnpaid(Kept))
        {
            WelcomeAgain(Kept);
            yield break;
        }
        yield return Wait.Frame;
        if (!Try(Keep)) yield break;
        AppManager.AnalyticsEvent("GiftRecieve", sendCountEvent: true);
        yield return Wait.For(ShowOpened());
    }

    /// <summary>Onto the live slime.</summary>
    private void Unpack()
    {
        SlimeStorage.CreateSlimeFromBase64Compressed(gift!.Payload, Slimer);
        if (Slimer.SlimeUUID.Length is 0 or > LongestUuid) throw new InvalidDataException("Missing slime UUID");
        Slimer.DisplayLabel = gift.Label;
    }

    private void Keep()
    {
        if (!IsKept) Slimer.InitSlimeAndSave(createUUID: false, isLocal: false, isQuest: false, namePrefix: "");
        received = Kept;
        hasGems = IsUnpaid(received);
        if (hasGems) Pay(received);
    }

    /// <summary>Gems come once with each gift, also when its slime is thrown away and comes again. A game that is killed may have kept only the slime.</summary>
    private bool IsUnpaid(SlimeUIElement slime) => !slime.IsLocal && !Stage.Preferences.Has(PaidKey(slime));

    /// <summary>The gems are the player's before they fly.</summary>
    private void Pay(SlimeUIElement slime)
    {
        Stage.Preferences.SetInt(PaidKey(slime), 1);
        Economics.Instance.GiftReceiveCreditAward();
    }

    private static string PaidKey(SlimeUIElement slime) => "GiftPaid-" + slime.Uuid;

    /// <returns>False when the gift can't be opened: the player has been told, and the pet is back.</returns>
    private bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (MissingSlimeElementException e)
        {
            Log.Warning("Missing elements while creating gift slime: " + e.Message);
            ShowUpdateRequired();
        }
        catch (Exception e)
        {
            // Whatever a stranger has put into the link, the game goes on.
            AppManager.LogException("Error in LoadGiftCR: " + e.Message, e);
            ShowUnableMessage();
        }
        OnFinalize();
        return false;
    }

    private void WelcomeAgain(SlimeUIElement known)
    {
        InAppMessage.Show("Opening Gift" + LabelBelow);
        AppManager.AnalyticsEvent("GiftRecieveAgain");
        Become(known);
        OnFinalize();
    }

    private static void Become(SlimeUIElement slime)
    {
        if (WubbixManager.CurrentSlime != slime.Name) WubbixManager.Instance?.BecomeSlime(slime);
    }
}
