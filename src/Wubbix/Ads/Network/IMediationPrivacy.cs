namespace Wubbix.Ads;

/// <summary>What the second mediation wants to know of the player before it starts.</summary>
public interface IMediationPrivacy
{
    void SetHasUserConsent(bool hasConsent);
    void SetDoNotSell(bool doNotSell);
    void SetAgeRestrictedUser(bool isChild);
}
