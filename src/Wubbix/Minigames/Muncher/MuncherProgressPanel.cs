using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The display of the catching game.</summary>
public sealed class MuncherProgressPanel() : MinigamePanelBase("marks/heart")
{
    /// <summary>Board units from the head's foot.</summary>
    private const float Beside = 176, Above = 194;

    public Node Build() => Build("MuncherProgressPanel", Rect.Centre(190, 84));

    public override void Show() => ShowRound(1);

    /// <summary>On the side where there is more room.</summary>
    public void PutCoinsBeside(Node head)
    {
        float side = head.LocalPosition.X > Canvas.BoardWidth / 2 ? -Beside : Beside;
        RoundCoinsPlace = head.ToWorld(new Vector3(side, Above, 0));
    }
}
