namespace Wubbix.Collections;

/// <param name="Amount">In credits.</param>
/// <param name="Weight">How often it comes, against the others.</param>
public readonly record struct CoinPrize(int Amount, int Weight) : IWeighted;
