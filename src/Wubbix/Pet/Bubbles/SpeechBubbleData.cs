namespace Wubbix.Pet;

/// <param name="BubbleVarient">builds what the bubble shows</param>
public sealed record SpeechBubbleData(SpeechBubbleType Type, Func<Node> BubbleVarient);
