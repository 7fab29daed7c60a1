namespace Wubbix.Collections;

/// <summary>A card that lies on its face until a clip turns it over.</summary>
public static class TurningCard
{
    private const string BACK = "Back";

    /// <param name="face">As large as the card.</param>
    public static Node Build(string name, Rect rect, Node face, Component back) => new(name, rect)
    {
        face, new Node(BACK, Rect.Fill()) { back },
    };

    /// <summary>Narrows the card, changes its side where it is thinnest, and widens it again.</summary>
    public static Clip TurnOver(this Clip clip, float at, float seconds = .35f)
    {
        float middle = at + seconds / 2;
        return clip.Of("").ScaleX(at, 1).ScaleX(middle, 0, EaseFunc.SineEaseIn).ScaleX(at + seconds, 1, EaseFunc.SineEaseOut)
            .Of(BACK).Show().Hide(middle).Of("");
    }
}
