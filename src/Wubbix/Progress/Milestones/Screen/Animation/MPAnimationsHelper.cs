using System.Numerics;

namespace Wubbix.Progress;

/// <summary>Finds the places that things fly to on the milestone screen, in the space of whatever holds them.</summary>
public static class MPAnimationsHelper
{
    private static Canvas MainCanvas => MilestoneProgressionController.Instance!.MainCanvas!;

    public static Vector2 GetCanvasCenter() => GetScreenCenterInLocalSpace(MainCanvas.Node);

    public static Vector2 GetScreenCenterInLocalSpace(Node target)
    {
        var screen = Stage.Current.Screen;
        return MainCanvas.View!.ToNode(new Vector2(screen.Width, screen.Height) / 2, target);
    }

    /// <param name="targetPosition">In the world.</param>
    public static Vector2 GetTargetPositionInLocalSpace(Node parent, Vector3 targetPosition) =>
        MainCanvas.View!.ToNode(MainCanvas.ToScreen(targetPosition), parent);
}
