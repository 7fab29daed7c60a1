namespace Wubbix.Util;

public interface IWeighted
{
    /// <summary>The item's share of the draws among its neighbours. Zero or less is never drawn.</summary>
    int Weight { get; }
}
