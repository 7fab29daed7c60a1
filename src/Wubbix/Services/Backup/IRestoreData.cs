namespace Wubbix.Services;

/// <summary>What a backup is made of, and who takes it back.</summary>
public interface IRestoreData
{
    /// <summary>The player's state, as it is now.</summary>
    Dictionary<string, string> GetData();

    /// <summary>A backup has been read; none when there is none.</summary>
    void SetData(Dictionary<string, string>? data);

    /// <summary>There may be a backup, but it can't be read.</summary>
    void SetDataError(string error);

    Version GetFormatVersion();

    long GetTransactionID();
}
