namespace Wubbix.Minigames;

/// <summary>Puffers of one colour that are still to pop.</summary>
public sealed class PufferGoal(int type, int count)
{
    public int Type => type;
    public int Left { get; private set; } = count;

    public void Popped() => Left = Math.Max(0, Left - 1);
}
