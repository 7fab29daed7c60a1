namespace Wubbix.Gallery;

/// <summary>A star with the number of the next recipe.</summary>
public static class LevelStar
{
    public static Node Build(Rect rect, Label number) => new("QuestLevel", rect)
    {
        new Image("marks/star"), new Node("QuestLevelNumber", Rect.Fill(0, rect.SizeDelta.Y * .08f, 0, 0)) { number },
    };
}
