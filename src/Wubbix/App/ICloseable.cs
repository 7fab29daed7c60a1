namespace Wubbix.App;

/// <summary>A minigame, album or other screen over the pet that <see cref="FlowManager.CloseAll"/> closes with all others.</summary>
public interface ICloseable
{
    void FinalizeAndClose();
}
