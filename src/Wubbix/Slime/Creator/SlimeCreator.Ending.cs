using System.Globalization;
using System.Text;
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>The new slime gets its jar and its name, and is kept; or the player stops.</summary>
public sealed partial class SlimeCreator
{
    /// <summary>Characters: the label is a part of the slime's file name.</summary>
    public const int LongestLabel = 20;

    // Some scripts need many bytes for one character, and file names have room for 255.
    private const int MostLabelBytes = 120;

    private const float CreditsFlight = 2.5f;

    /// <summary>Seconds until the lid has jumped off the jar.</summary>
    private const float LidOff = .3f;

    /// <summary>What the jars show.</summary>
    private SKImage? slimeIcon;

    /// <summary>0 pays when the slime is shown in its jar, 1 when it is kept, others never.</summary>
    private static int CreateCreditMode => FirebaseHelper.GetInt("CreateCreditMode", 0);

    /// <summary>0 for no ad at the end, 2 for one after cancelling, too.</summary>
    private static int AdCreateOnDone => FirebaseHelper.GetInt("AdCreateOnDone", 2);

    public static bool IsAdOnStart() => AdCreateOnDone == 0;
    public static bool IsAdOnCancel() => AdCreateOnDone == 2;

    /// <summary>Without emoji, and not too long.</summary>
    public static string NormalizeLabelText(string? text)
    {
        string label = Shorten(GameUtils.RemoveEmojis(text), LongestLabel);
        while (Encoding.UTF8.GetByteCount(label) > MostLabelBytes) label = Shorten(label, new StringInfo(label).LengthInTextElements - 1);
        return label;
    }

    private static string Shorten(string text, int length)
    {
        var characters = new StringInfo(text);
        return characters.LengthInTextElements > length ? characters.SubstringByTextElements(0, length) : text;
    }

    // ---- the jar and its label

    internal void ShowCanisterSelect()
    {
        TakeIcon();
        panel.Canisters.Open(slimeIcon);
        SetState(State.CanisterSelect);
    }

    public void OnCanisterSelected(CanisterHolder holder)
    {
        Slimer.CanisterID = holder.CanisterID;
        panel.Canisters.Close();
        ShowLabelSelection();
    }

    public void ShowLabelSelection()
    {
        Kitchen.Close();
        Slimer.SetViewMode(Slimer.SlimeViewMode.FullScreen);
        Slimer.Settle();
        // What lay in the bowl spreads over the whole screen.
        Slimer.CreateAllChildObjects();
        TakeIcon();
        panel.Label.Jar.Set(slimeIcon, "", Slimer.CanisterID);
        SetState(State.LabelSelect);
        Slimer.DisplayLabel = "";
        if (FirebaseHelper.GetInt("FastDIYEndMode", 1) == 1) OnCreateLabelComplete();
        else panel.Label.Node.Active = true;
    }

    private void TakeIcon()
    {
        slimeIcon?.Dispose();
        slimeIcon = Slimer.RenderSlimeIcon();
    }

    public void OnChangeLabelText(string text)
    {
        string label = NormalizeLabelText(text);
        if (label != text) panel.Label.Input.Text = label;
        panel.Label.Show(label.Trim());
    }

    public void OnChangeCreateLabel(string text)
    {
        Slimer.DisplayLabel = NormalizeLabelText(text).Trim();
        SlimeLegacySocial.OnFilenameInputEndEdit(Slimer.DisplayLabel);
    }

    /// <summary>The slime is the player's before it is cheered and paid.</summary>
    public void OnCreateLabelComplete()
    {
        panel.Label.Node.Active = false;
        if (!Store()) return;
        panel.EndCooking();
        panel.Done.Node.Active = panel.Done.DoneInterface.Active = true;
        panel.Done.Jar.Set(slimeIcon, Slimer.DisplayLabel.Trim(), Slimer.CanisterID);
        panel.Done.Jar.Play(Canister.AnimType.PopAndBurst);
        AudioManager.Instance.Play("JarLid");
        ShowCredits();
    }

    /// <summary>Beginners get their first credits along with the pay: the counter stands where it was until both have flown to it.</summary>
    private void ShowCredits()
    {
        var economics = Economics.Instance;
        int before = economics.Credits;
        economics.InfoPanelShow(isActive: true, showBg: true);
        economics.InitUserCoins();
        panel.Done.CoinDisplay.Active = CreateCreditMode == 1;
        if (CreateCreditMode != 0)
        {
            economics.SkipCreditAnimation();
            panel.Done.ShowAward();
            return;
        }
        economics.CreateCreditAward();
        int earned = economics.Credits - before;
        GameUtils.DelayedActionInvoke(this, () => CoinCollector.Instance?.Fly(panel.Done.Jar.Node, earned), LidOff);
    }

    // ---- kept

    /// <returns>False when it can't be kept: the player has been told, and the creator is left.</returns>
    private bool Store()
    {
        try
        {
            Slimer.InitSlimeAndSave(createUUID: true, isLocal: true, isQuest: false, namePrefix: "");
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, "The new slime is lost: make room on the disk, or let the game write to its folder.");
            InAppMessage.Show("Unable to save slime.\nPlease free some space.");
            CreateFinalize();
            return false;
        }
    }

    public void OnCreateDone()
    {
        SetState(State.Inactive);
        if (CreateCreditMode != 1)
        {
            LeaveWithSlime();
            return;
        }
        Economics.Instance.CreateCreditAward();
        AppManager.BusyPanelShow(false);
        CoinCollector.Instance?.Fly(panel.Done.CoinDisplay, Economics.Instance.CreditsCreate);
        panel.Done.DoneInterface.Active = false;
        GameUtils.DelayedActionInvoke(this, () =>
        {
            AppManager.BusyPanelHide();
            LeaveWithSlime();
        }, CreditsFlight);
    }

    private void LeaveWithSlime() => ShowEndAd(!IsAdOnStart(), OnCreateDoneAfterAd);

    private static void ShowEndAd(bool isWanted, Action next)
    {
        if (!isWanted || !AdManager.ShowIfAvailable(AdFlow.CreateEnd, next)) next();
    }

    private void OnCreateDoneAfterAd()
    {
        var outcome = DescribeRecipe();
        outcome["hasLabel"] = Slimer.DisplayLabel.Length > 0;
        outcome["label"] = Slimer.DisplayLabel;
        AppManager.AnalyticsEvent(CREATE_DONE_KEY, outcome);
        IsAtLeastOneCreationCompleted = true;
        Slimer.OnChangeSlime(Slimer.SlimeName, "create");
        Leave();
    }

    // ---- given up

    public void OnCreateCancel()
    {
        FingerPanel.Instance?.Hide();
        panel.AskToStop();
    }

    public void OnCreateCancelConfirm()
    {
        AppManager.CrashlyticsLog("Creation cancelled");
        ShowEndAd(IsAdOnCancel(), () => CreateFinalize());
    }

    /// <returns>Whether there was something to end.</returns>
    public bool OnCreateFinalize()
    {
        if (state == State.Inactive) return false;
        CreateFinalize();
        return true;
    }

    /// <summary>Ends without a new slime.</summary>
    public void CreateFinalize(Action? callback = null)
    {
        AppManager.CrashlyticsLog("Creation finalized");
        var outcome = DescribeRecipe();
        outcome["state"] = state.ToString();
        outcome["hasLabel"] = Slimer.DisplayLabel.Length > 0;
        AppManager.AnalyticsEvent("CreateCancel", outcome);
        SetState(State.Inactive);
        Leave();
        if (IsAdOnStart()) AdManager.Cancel(AdFlow.Create);
        callback?.Invoke();
    }

    private void Leave()
    {
        // A step that still runs must not give the next slime the feel of this one.
        StopRoutines();
        moveCamera = null;
        Slimer.Node.Position = default;
        Slimer.EnableSlimeGraphics();
        AppManager.Try(panel.Close);
        AppManager.Try(HideBowl);
        Economics.Instance.AddCredits(0, "other", showAnimation: true);
        Economics.Instance.InfoPanelShow(isActive: false);
        AppManager.UpdateBanner();
        Left?.Invoke();
    }

    private Dictionary<string, object> DescribeRecipe() => new()
    {
        ["proto"] = recipeData.Proto, ["color"] = recipeData.Color,
        ["deco"] = recipeData.Decos.ElementAtOrDefault(0) ?? "", ["decoColors"] = recipeData.DecoColors.ElementAtOrDefault(0) ?? "",
        ["deco2"] = recipeData.Decos.ElementAtOrDefault(1) ?? "", ["decoColors2"] = recipeData.DecoColors.ElementAtOrDefault(1) ?? "",
    };
}
