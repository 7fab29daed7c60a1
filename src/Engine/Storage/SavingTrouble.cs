namespace Engine;

/// <summary>Why nothing can be saved for now.</summary>
public enum SavingTrouble
{
    None,
    DiskIsFull,
    NotWritable,
}
