namespace Wubbix.App;

/// <summary>A queue of commands: run one after the other, all at once, or awaited as one sequence.</summary>
public sealed class CommandManager : ICommandManager
{
    private readonly Queue<ICommand> commands = new();
    private ICommand? currentCommand;
    private int unfinished;

    public event Action<ICommandManager>? Finished;

    public bool Executing { get; private set; }

    public void Add(ICommand command) => commands.Enqueue(command);

    public void Run()
    {
        Executing = true;
        RunNext();
    }

    public void RunSimultaneously()
    {
        Executing = true;
        if (commands.Count == 0)
        {
            End();
            return;
        }
        unfinished += commands.Count;
        while (commands.TryDequeue(out var command))
        {
            command.Finished += OnOneOfManyFinished;
            try
            {
                command.Execute();
            }
            catch
            {
                command.Finished -= OnOneOfManyFinished;
                // Those that haven't begun stay in the queue for the next run.
                unfinished -= commands.Count + 1;
                Executing = unfinished > 0;
                throw;
            }
        }
    }

    /// <summary>Awaits each command in turn. The queue stays as it is, so that it can run again; the first failure ends the run and reaches the caller.</summary>
    public async Task RunAsync()
    {
        Executing = true;
        try
        {
            foreach (var command in commands) await command.ExecuteAsync();
        }
        finally
        {
            Executing = false;
        }
        Finished?.Invoke(this);
    }

    private void RunNext()
    {
        if (currentCommand is not null)
        {
            Log.Message($"Command manager is busy. Running command {currentCommand.GetType().Name}");
            return;
        }
        if (!commands.TryDequeue(out currentCommand))
        {
            End();
            return;
        }
        var command = currentCommand;
        command.Finished += OnCurrentFinished;
        try
        {
            command.Execute();
        }
        catch when (currentCommand == command)
        {
            // The next run goes on with the command after it.
            command.Finished -= OnCurrentFinished;
            currentCommand = null;
            Executing = false;
            throw;
        }
    }

    private void OnCurrentFinished(ICommand command)
    {
        command.Finished -= OnCurrentFinished;
        currentCommand = null;
        RunNext();
    }

    private void OnOneOfManyFinished(ICommand command)
    {
        command.Finished -= OnOneOfManyFinished;
        if (--unfinished == 0) End();
    }

    private void End()
    {
        Executing = false;
        Finished?.Invoke(this);
    }
}
