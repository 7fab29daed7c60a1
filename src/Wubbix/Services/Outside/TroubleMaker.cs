namespace Wubbix.Services;

internal static class TroubleMaker
{
    /// <summary>Fails, or never ends, as the trouble says.</summary>
    /// <param name="service">Such as "The saved games".</param>
    public static Task Suffer(this Trouble trouble, string service) => trouble switch
    {
        Trouble.Fails => throw new IOException($"{service}: told to fail."),
        Trouble.NeverAnswers => new TaskCompletionSource().Task,
        _ => Task.CompletedTask,
    };
}
