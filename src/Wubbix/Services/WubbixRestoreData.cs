namespace Wubbix.Services;

/// <summary>The player's state as a backup keeps it.</summary>
public sealed partial class WubbixRestoreData;
