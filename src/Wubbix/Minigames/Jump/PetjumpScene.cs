namespace Wubbix.Minigames;

/// <summary>A candy sky with a tower of bars in it.</summary>
public static class PetjumpScene
{
    public static void Build(Scene scene)
    {
        var manager = new PetjumpGameManager();
        scene.Add(GameBoard.Build("PetjumpGame", manager, manager.LevelSet.Theme(0).Top,
            manager.FarBG.Node, manager.Game.Build(), manager.TransitionBG.Node, manager.PetjumpProgressPanel.Build()));
    }
}
