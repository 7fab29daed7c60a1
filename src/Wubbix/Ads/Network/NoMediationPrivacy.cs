namespace Wubbix.Ads;

/// <summary>No such mediation is connected; the log tells what it would have heard.</summary>
public sealed class NoMediationPrivacy : IMediationPrivacy
{
    public void SetHasUserConsent(bool hasConsent) => Tell($"consent = {hasConsent}");
    public void SetDoNotSell(bool doNotSell) => Tell($"do not sell = {doNotSell}");
    public void SetAgeRestrictedUser(bool isChild) => Tell($"child = {isChild}");

    private static void Tell(string answer) => Log.Message($"For the second mediation: {answer}");
}
