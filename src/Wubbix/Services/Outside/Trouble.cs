namespace Wubbix.Services;

/// <summary>What a local service pretends to suffer from, to see how the game takes it.</summary>
public enum Trouble
{
    None,
    Fails,
    NeverAnswers,
}
