using Wubbix.Services;

namespace Wubbix.Util;

/// <summary>Shortcuts of an editor. The game has none, so only the debug panel's skip button stands in for the shift key.</summary>
public static partial class GameUtils
{
    public static bool IsEditorKey(KeyCode key) => false;

    public static bool IsEditorLeftShift => IsEditorKey(KeyCode.LeftShift) || DebugPanel.SkipPressed;
}
