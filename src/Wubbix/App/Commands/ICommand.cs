namespace Wubbix.App;

/// <summary>One step of a longer sequence.</summary>
public interface ICommand
{
    event Action<ICommand>? Finished;

    void Execute();
    Task ExecuteAsync();
}
