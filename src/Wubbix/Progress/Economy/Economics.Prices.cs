/*
 * Holds the amounts that the rest of the class pays out and the price of a capsule. The values
 * here serve until RemoteConfigUpdated runs, which OnCreate does once directly and the
 * configuration event repeats. GetGachaPrice then works from the gacha fields, either as a fixed
 * price or as one that grows with the capsules opened.
 */
using Wubbix.Collections;

namespace Wubbix.Progress;

/// <summary>What pays credits and what costs them, as remote configuration tunes it.</summary>
public sealed partial class Economics
{
    /// <summary>
    /// The fields without a value here stay 0 until the first RemoteConfigUpdated; mode 0 makes
    /// GetGachaPrice return the fixed price until then.
    /// </summary>
    private int gachaPrice = 1000, gachaPriceMode, gachaUpdateCounter, gachaBasePrice, gachaMaxPrice;
    private float gachaMultiplyFactor;

    /// <summary>Seconds of movement of the slime for one award.</summary>
    public float CreditsMovementSeconds { get; private set; } = 5;

    public int CreditsMovement { get; private set; } = 10;
    public int CreditsFingerUp { get; private set; } = 5;
    public int CreditsQuest { get; private set; } = 500;
    public int CreditsGuess { get; private set; } = 1000;
    public int CreditsCreate { get; private set; } = 500;
    public int CreditsGiftReceive { get; private set; } = 400;

    /// <summary>Credits are for sale.</summary>
    public bool StoreIsActive { get; private set; } = true;

    /// <summary>The gallery sells slimes.</summary>
    public bool IsGallerySlimePurchasable => false;

    /// <summary>What a capsule costs now. It may grow with those opened, in steps of a hundred.</summary>
    public int GetGachaPrice()
    {
        if (gachaPriceMode == 0) return gachaPrice;
        // A counter of 0 means no growth and avoids dividing by zero.
        int steps = gachaUpdateCounter == 0 ? 0 : GachaManager.OpenedGachas / gachaUpdateCounter;
        // With factor 1.1, a step every 2 capsules, base 500 and a maximum of 3000, 5 opened
        // capsules make 2 steps: 605, which is cut to 600. From 38 opened on, the maximum holds.
        float price = MathF.Min(MathF.Pow(gachaMultiplyFactor, steps) * gachaBasePrice, gachaMaxPrice);
        return (int)price / 100 * 100;
    }

    private void RemoteConfigUpdated()
    {
        // Passing the present value as the fallback keeps earlier tuning when a key is absent. The
        // growth settings further down fall back to fixed numbers instead.
        StoreIsActive = FirebaseHelper.GetBool("StoreIsActive", StoreIsActive);
        CreditsMovementSeconds = FirebaseHelper.GetFloat("CreditsMovementSeconds", CreditsMovementSeconds);
        CreditsMovement = FirebaseHelper.GetInt("CreditsMovement", CreditsMovement);
        CreditsFingerUp = FirebaseHelper.GetInt("CreditsFingerUp", CreditsFingerUp);
        CreditsGuess = FirebaseHelper.GetInt("CreditsGuess", CreditsGuess);
        CreditsQuest = FirebaseHelper.GetInt("CreditsQuest", CreditsQuest);
        CreditsCreate = FirebaseHelper.GetInt("CreditsCreate", CreditsCreate);
        CreditsGiftReceive = FirebaseHelper.GetInt("CreditsGiftReceive", CreditsGiftReceive);
        gachaPrice = FirebaseHelper.GetInt("GachaPrice", gachaPrice);
        gachaPriceMode = FirebaseHelper.GetInt("GachaPriceMode", 0);
        gachaMultiplyFactor = FirebaseHelper.GetFloat("GachaMultiplyFactor", 1.1f);
        gachaUpdateCounter = FirebaseHelper.GetInt("GachaUpdateCounter", 2);
        gachaBasePrice = FirebaseHelper.GetInt("GachaBasePrice", 500);
        gachaMaxPrice = FirebaseHelper.GetInt("GachaMaxPrice", 3000);
    }
}
