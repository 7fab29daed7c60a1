/*
 * Moves the chosen edges down by the top inset, which includes the banner unless IgnoreBanner is
 * set.
 */
namespace Wubbix.Ui;

public sealed class ResizeBySafeAreaTop : ResizeBySafeArea
{
    protected override float Inset => ScreenInsets.Top(IgnoreBanner);
    protected override int Direction => -1;
    protected override string FaultOf(float inset) => $"Wrong resolution height ({Stage.Screen.Height}) or safe area yMin ({inset}).";
}
