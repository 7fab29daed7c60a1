namespace Wubbix.Services;

/// <summary>The way to the stars: the device's own question where there is one, and else the game's page in the store.</summary>
public static class RatingHelper
{
    /// <summary>Of the game in the stores.</summary>
    private const string AppleId = "", PackageName = "com.velmora.wubbix";

    /// <param name="inapp">Without leaving the game, if the device can do that.</param>
    public static void AskForRating(bool inapp)
    {
        if (inapp && FirebaseHelper.GetBool("AndroidInAppRating", true) && OutsideCall.Try("The review service", fallback: false, OutsideServices.Current.AskForReview)) return;
        FromNativeShare();
    }

    public static void FromNativeShare() => NativeShare.RateApp(AppleId, PackageName);
}
