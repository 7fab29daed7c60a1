using Wubbix.Services;

namespace Wubbix.Ads;

/// <summary>What players have answered, or would have to answer, about their data.</summary>
public sealed partial class AdManager
{
    public enum EUStat
    {
        /// <summary>Not known yet.</summary>
        Waiting = 0,
        No = 1,
        Yes = 2,
    }

    /// <summary>Seconds of game time until those who couldn't answer are asked again.</summary>
    private const float EUCheckInterval = 60;

    private const string IsEUKey = "AdIsEU", RdpKey = "IsAskedRDP";

    public static bool IsGDPRPersonalizationApproved() => Helper.IsGDPRPersonalizationApproved();

    public static EUStat GetUserEUStatus()
    {
        var preferences = Stage.Current.Preferences;
        if (!preferences.Has(IsEUKey)) return EUStat.Waiting;
        return preferences.GetInt(IsEUKey) == 1 || IsNonEuPrivacyConsentRequired() ? EUStat.Yes : EUStat.No;
    }

    /// <summary>Everyone is asked what only Europeans have to be asked.</summary>
    public static bool IsNonEuPrivacyConsentRequired() => FirebaseHelper.GetBool("GDPRAsEU", false);

    /// <summary>Personal data may not be sold: the player has said so, or is no adult.</summary>
    public static bool IsAskedRDP() => Stage.Current.Preferences.GetInt(RdpKey) == 1 || !Helper.IsSenior;

    /// <summary>The answer of <see cref="IsAskedRDP"/> counts.</summary>
    public static bool RequireRDP() => FirebaseHelper.GetBool("RequireRDP", false);

    /// <summary>Ads may be picked for this player: neither question about that was answered with a no.</summary>
    public static bool MayPickAds() => IsGDPRPersonalizationApproved() && !(RequireRDP() && IsAskedRDP());

    public static void UserSetRDP(bool rdp)
    {
        Stage.Current.Preferences.SetInt(RdpKey, rdp ? 1 : 0);
        SignalBus.Instance.Fire<PrivacyAnsweredSignal>();
    }

    /// <summary>The player is done with the answer. Everybody has heard it already.</summary>
    public static void UserSendRDP() { }

    /// <summary>Remote values try other ads of this kind on the player.</summary>
    public static bool IsExperiment(AdType type) => FirebaseHelper.GetInt($"AdExperiment{type}", 0) > 0;

    private void CheckEU() => GDPRValidation.GDPRStatusCheck(this, helper.GDPRPublisherId, (isEU, error) =>
    {
        helper.SendAnalyticsEvent("AdGDPR", new() { ["isEU"] = isEU, ["error"] = error });
        if (error == "") Stage.Preferences.SetInt(IsEUKey, isEU ? 1 : 0);
        else GameUtils.DelayedActionInvoke(this, CheckEU, EUCheckInterval);
    });
}
