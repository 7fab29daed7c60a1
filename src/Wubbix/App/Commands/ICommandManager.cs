namespace Wubbix.App;

public interface ICommandManager
{
    event Action<ICommandManager>? Finished;

    bool Executing { get; }

    void Add(ICommand command);

    /// <summary>One after the other; each says when it has finished.</summary>
    void Run();

    void RunSimultaneously();
}
