namespace Wubbix.Collections;

/// <summary>Tells when the wheel may be spun again.</summary>
public sealed partial class LuckyWheelNoSpinsPopup : Panel;
