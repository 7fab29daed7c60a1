namespace Wubbix.Progress;

public static partial class Economics
{
    /// <summary>How coins and prices work; later ones include what the earlier ones show.</summary>
    public enum Mode
    {
        Inactive = 0,
        Legacy = 10,
        Gacha = 15,
        Active = 20,
    }

    public static Mode EconomicsMode => Mode.Gacha;
}
