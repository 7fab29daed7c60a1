using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet lends its body to the slime that is being made, and gets it back as it was.</summary>
public sealed partial class WubbixManager
{
    public void OpenCreator()
    {
        if (SlimeCreator.Instance is not { IsInactive: true } creator) return;
        SetAppState(State.Game, "Create");
        mainCamera.Enabled = true;
        creator.Left += OnCreatorLeft;
        creator.OnCreateAfterAd();
    }

    private void OnCreatorLeft()
    {
        SlimeCreator.Instance!.Left -= OnCreatorLeft;
        LoadSavedSlime("");
        ReturnFromGameToPrevState();
    }
}
