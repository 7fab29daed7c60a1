namespace Wubbix.Services;

/// <summary>The games of this house.</summary>
public enum CrossCampaign
{
    None = 0,
    Plonkit = 1,
    Tessivo = 2,
    Quibbet = 3,
    Sproingle = 4,
    Wubbix = 5,
    Zandrel = 6,
}
