using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>The way to the stars: the device's own question where there is one, and else the game's page in the store.</summary>
public static class RatingHelper
{
    /// <summary>The game has no page in that store.</summary>
    private const string AppleId = "";

    /// <param name="inapp">Without leaving the game, if the device can do that.</param>
    public static async void AskForRating(bool inapp)
    {
        if (!inapp || !FirebaseHelper.GetBool("AndroidInAppRating", true) || !await AskInApp()) FromNativeShare();
    }

    public static void FromNativeShare() => NativeShare.RateApp(AppleId, AdManager.Helper.PackageName);

    /// <summary>Nobody ever learns what the player has answered.</summary>
    private static async Task<bool> AskInApp()
    {
        try
        {
            return await OutsideServices.Current.AskForReview();
        }
        catch (Exception e)
        {
            Log.Warning($"The device can't ask for a rating; the store can. {e.Message}");
            return false;
        }
    }
}
