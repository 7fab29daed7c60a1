namespace Wubbix.Minigames;

/// <summary>The display of the moles: hits can run out.</summary>
public sealed class MolePanel() : MinigamePanelBase("minigames/moles/hammer", lowAt: 3)
{
    public Node Build() => Build("MolePanel", Rect.Centre(0, 0));

    public void Show(int hits)
    {
        ShowRound(0);
        SetLives(hits, anim: false);
    }
}
