using Wubbix.Ui;

namespace Wubbix.Services;

/// <summary>Offers the game without ads.</summary>
public sealed partial class NoAdsPopup : Panel;
