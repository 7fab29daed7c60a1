namespace Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind { Frames, Seconds, RealSeconds, Condition, Routine, Task }

    internal Kind What { get; private init; }
    internal double Amount { get; private init; }
    internal object? Subject { get; private init; }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    public static Wait Frames(int count) => new() { What = Kind.Frames, Amount = count - 1 };
    public static Wait Seconds(double gameTime) => new() { What = Kind.Seconds, Amount = gameTime };
    public static Wait RealSeconds(double seconds) => new() { What = Kind.RealSeconds, Amount = seconds };
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Subject = condition };
    public static Wait For(IEnumerator<Wait> routine) => new() { What = Kind.Routine, Subject = routine };

    /// <summary>Until the task has ended; its failure is raised inside the routine's owner and logged there.</summary>
    public static Wait For(Task task) => new() { What = Kind.Task, Subject = task };
}
