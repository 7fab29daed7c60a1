namespace Wubbix.Pet;

/// <summary>Remote configuration decides whether the day's emotion is offered, and whether some of it has a price.</summary>
public enum EmotionMode
{
    Off = 0,
    Priced = 1,

    /// <summary>So is every other number.</summary>
    FreeToTry = 2,
}

public static class EmotionModes
{
    public static EmotionMode Current => FirebaseHelper.GetInt("DailyEmotionsMode", 2) switch
    {
        0 => EmotionMode.Off,
        1 => EmotionMode.Priced,
        _ => EmotionMode.FreeToTry,
    };
}
