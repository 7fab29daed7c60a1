namespace Wubbix.Pet;

/// <summary>What the pet may say. The names are those of its needs.</summary>
public enum SpeechBubbleType
{
    Sick = 0,
    Dirty = 1,
    Hungry = 2,
    Tired = 3,
    Bored = 4,
}
