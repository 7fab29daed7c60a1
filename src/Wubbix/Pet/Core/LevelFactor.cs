namespace Wubbix.Pet;

/// <summary>How slowly a need changes at the player's level. Remote configuration sends one number for each level.</summary>
internal sealed class LevelFactor(string key)
{
    private const string Default =
        "0.1, 0.015, 0.02, 0.03, 0.05, 0.1, 0.2, 0.2, 0.2, 0.3, 0.3, 0.4, 0.4, 0.4, 0.5,0.5,0.6,0.6,0.6,0.6,0.6,0.7,0.7,0.7,0.8,0.8,0.9,0.9,0.9,1";

    private const float Smallest = .0001f;

    private string? text;
    private List<float> factors = [];

    /// <summary>Asked for in every frame, so the text is only read when it has changed.</summary>
    public float Current
    {
        get
        {
            string sent = FirebaseHelper.GetString(key, Default);
            if (sent != text) (text, factors) = (sent, FirebaseHelper.GetFloats(key, Default));
            return Math.Max(GameUtils.GetClamped(factors, UserData.CurrentLevel), Smallest);
        }
    }
}
