using Wubbix.Ui;

namespace Wubbix.Pet;

/// <summary>The pet is too tired for minigames.</summary>
public sealed partial class SleepyPopup : Panel;
