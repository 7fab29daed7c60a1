namespace Wubbix.Collections;

/// <summary>The strip below the album: capsules to open, or what the next one costs.</summary>
public sealed partial class GachaInfoPanel : Component
{
    private const float FingerDelay = 2;
    private const int NothingShown = -9999;

    private int gachaCount = NothingShown;

    /// <summary>None before the main scene is there.</summary>
    public static GachaInfoPanel? Instance => Stage.Current.Scenes.Get<GachaInfoPanel>();

    /// <summary>The credits cover the price.</summary>
    public bool HasEnoughCoins { get; private set; }

    /// <summary>How many capsules wait to be opened.</summary>
    public int GachaCount
    {
        set
        {
            bool hasEnough = Economics.Instance.Credits >= Economics.Instance.GetGachaPrice();
            if (value == gachaCount && hasEnough == HasEnoughCoins) return;
            (gachaCount, HasEnoughCoins) = (value, hasEnough);
            Refresh();
        }
    }

    public void Show()
    {
        Node.Active = true;
        Refresh();
        PointGacha();
    }

    public void Hide() => Node.Active = false;

    public void OpenGacha()
    {
        if (GachaManager.GachaCount > 0) GachaOpenPanel.Instance?.ShowFromGallery();
    }

    /// <summary>Points at the first capsule that the player can have.</summary>
    public void PointGacha()
    {
        if (!Node.ActiveInScene || Slime.SlimeCreator.GetCompletedCreationCount() < FirebaseHelper.GetInt("OnboardGachaMinDIY", 3)) return;
        if (!GachaManager.IsFirstGachaBuyAvailable(requireOnboardingDone: true)) return;
        gachaOnboardHide.Play(ComesLater);
        FingerPanel.Instance?.Point(getNowButton, FingerDelay, FingerPanel.PointType.PointUp, hideAfterAnyTouch: true);
    }

    protected override void OnEnable() => Refresh();

    private void Refresh()
    {
        HasEnoughCoins = Economics.Instance.Credits >= Economics.Instance.GetGachaPrice();
        bool isAvailable = GachaManager.GachaCount > 0, isAnythingLeft = CreateData.Instance.AnythingLeftInAlbum();
        available.Active = isAvailable;
        getNow.Active = !isAvailable && isAnythingLeft;
        complete.Active = !isAvailable && !isAnythingLeft;
        ShowContent();
    }
}
