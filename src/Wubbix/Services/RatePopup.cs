using Wubbix.Ui;

namespace Wubbix.Services;

/// <summary>Asks for stars.</summary>
public sealed partial class RatePopup : Panel;
