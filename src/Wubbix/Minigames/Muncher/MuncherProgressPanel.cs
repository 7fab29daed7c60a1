using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The display of the catching game.</summary>
public sealed class MuncherProgressPanel() : MinigamePanelBase("marks/heart")
{
    /// <summary>Board units: from the head's foot down, and from the edge of the board.</summary>
    private const float Below = 92, Room = 112;

    public Node Build() => Build("MuncherProgressPanel", Rect.Centre(190, 84));

    public override void Show() => ShowRound(1);

    /// <summary>On the jelly, where they hide neither the face nor what falls next.</summary>
    public void PutCoinsUnder(Node head)
    {
        float x = head.LocalPosition.X;
        RoundCoinsPlace = head.ToWorld(new Vector3(Math.Clamp(x, Room, Canvas.BoardWidth - Room) - x, -Below, 0));
    }
}
