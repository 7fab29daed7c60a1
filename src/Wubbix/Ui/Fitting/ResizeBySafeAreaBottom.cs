/*
 * Moves the chosen edges up by the bottom inset, which includes the banner unless IgnoreBanner is
 * set.
 */
namespace Wubbix.Ui;

public sealed class ResizeBySafeAreaBottom : ResizeBySafeArea
{
    protected override float Inset => ScreenInsets.Bottom(IgnoreBanner);
    protected override int Direction => 1;
    protected override string FaultOf(float inset) => $"Wrong resolution height ({Stage.Screen.Height}) or safe area yMax ({inset}).";
}
