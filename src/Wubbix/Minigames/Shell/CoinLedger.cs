using Wubbix.Pet;

namespace Wubbix.Minigames;

/// <summary>
/// The coins of the running game: earned, and paid. Every way out of a game takes only what is still owed, so each coin is paid
/// exactly once. What is owed is stored, and paid at the next start when the game gets killed.
/// </summary>
public sealed class CoinLedger
{
    private int paid;

    public static CoinLedger Instance => Stage.Current.One<CoinLedger>();

    /// <summary>In this game, paid or not. Less than nothing when there was more to lose than to win.</summary>
    public int Earned { get; private set; }

    public int Unpaid => Earned - paid;

    /// <summary>A new game counts from nothing; the last one's rest isn't lost.</summary>
    public void Begin()
    {
        Settle();
        Earned = paid = 0;
    }

    public void Earn(int coins)
    {
        Earned += coins;
        UserData.PendingGameCoins = Unpaid;
    }

    /// <summary>Pays what is owed. A pet whose game was worth some coins has played, however it ended.</summary>
    /// <param name="times">More than once with bonuses.</param>
    /// <returns>How much that was without them.</returns>
    public int Settle(int times = 1)
    {
        int rest = Unpaid;
        if (rest == 0) return 0;
        paid = Earned;
        UserData.Instance.AddCoins(rest * times, "other", showAnimation: true);
        UserData.PendingGameCoins = 0;
        if (rest > 0) PetStatus.HavePlayed();
        return rest;
    }
}
