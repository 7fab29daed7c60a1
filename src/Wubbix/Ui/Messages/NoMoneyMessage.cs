using System.Numerics;

namespace Wubbix.Ui;

/// <summary>Tells the player what a thing costs too much, right where it was tapped.</summary>
public sealed class NoMoneyMessage : Tooltip
{
    private Camera? commonUiCamera;

    public static Node Build() => Build("NoMoneyMessage", new NoMoneyMessage());

    public void Init(Camera cam)
    {
        commonUiCamera = cam;
        Log.Message($"runtime cam: {cam}");
        Bubble.Write("Not enough coins", "marks/coin-sad");
        Hide();
    }

    public void Show(float yPos) => ShowWorldPosition(Node.Position with { Y = yPos });
    public void ShowWorldPosition(Vector3 pos) => Appear(pos);
    public void ShowOnScreenPoint(Vector2 screenPos) => ShowWorldPosition(commonUiCamera!.ToWorld(screenPos, Node.GetInParents<Canvas>()!.PlaneDistance));
}
