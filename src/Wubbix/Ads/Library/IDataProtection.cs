namespace Wubbix.Ads;

/// <summary>What the player has answered about personal data.</summary>
public interface IDataProtection;
