namespace Wubbix.Progress;

public sealed partial class UserData
{
    private const string COINS_KEY = "UserCoins", INIT_COINS_KEY = "InitUserCoins", PENDING_COINS_KEY = "PendingGameCoins";

    /// <summary>So far below the limit of whole numbers that no payout can leap over it.</summary>
    public const int MostCoins = 999_999_999;

    public static int Coins
    {
        get => Math.Clamp(Stored.GetInt(COINS_KEY), 0, MostCoins);
        set => Store(COINS_KEY, Math.Clamp(value, 0, MostCoins));
    }

    /// <summary>Earned in a running minigame, but not paid out yet.</summary>
    public static int PendingGameCoins
    {
        get => Stored.GetInt(PENDING_COINS_KEY);
        set => Store(PENDING_COINS_KEY, value);
    }

    public void AddCoins(int count, string type = "", bool showAnimation = false) => Coins += count;

    /// <summary>Takes the price, and the counter shows it.</summary>
    /// <returns>False when the player hasn't so much; nothing is taken then.</returns>
    public static bool TryPay(int price)
    {
        if (Coins < price) return false;
        Coins -= price;
        CoinsPanel.Instance?.Refresh(skipAnim: false);
        return true;
    }

    /// <summary>Gives a new player the first coins, and others what a minigame that was left owes them.</summary>
    public void InitCoins()
    {
        if (Stored.GetInt(INIT_COINS_KEY) <= 0)
        {
            Coins += FirebaseHelper.GetInt("StartingCoins", 100);
            Stored.SetInt(INIT_COINS_KEY, 1);
        }
        else if (PendingGameCoins > 0)
        {
            Coins += PendingGameCoins;
            PendingGameCoins = 0;
        }
    }
}
