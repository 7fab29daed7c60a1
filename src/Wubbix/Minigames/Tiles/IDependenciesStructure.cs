namespace Wubbix.Minigames;

/// <summary>Knows which of many things are free, while they come and go one by one.</summary>
public interface IDependenciesStructure<T>
{
    void AddItem(T item);

    /// <summary>A random order in which all can be taken, each while it is free. Things that block each other are missing.</summary>
    List<T> GetPossibleSequence(Random random);

    /// <summary>Finds out anew what blocks what, once things have moved.</summary>
    void Recalculate();

    void RemoveItem(T item);

    /// <summary>In the order in which the things were given.</summary>
    List<T> GetPossibleItems();

    bool IsFree(T item);
}
