namespace Wubbix.App;

public abstract class Command : ICommand, IDisposable
{
    public event Action<ICommand>? Finished;

    public virtual void Execute() { }

    /// <summary>Unless replaced, runs <see cref="Execute"/> away from the main thread.</summary>
    public virtual Task ExecuteAsync() => Task.Run(Execute);

    public void Dispose()
    {
        OnDispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Tells whoever runs the sequence that this step is done.</summary>
    protected void Finish() => Finished?.Invoke(this);

    protected virtual void OnDispose() { }
}
