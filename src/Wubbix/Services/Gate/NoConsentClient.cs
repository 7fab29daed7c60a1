namespace Wubbix.Services;

/// <summary>No such service is connected: nothing is required, and there is no form.</summary>
public sealed class NoConsentClient : IConsentClient
{
    public bool IsRequired => false;
    public bool IsFormAvailable => false;

    public Task Update(bool isChild, IReadOnlyList<string> testDevices) => Task.CompletedTask;
    public Task ShowForm() => Task.FromException(new InvalidOperationException("There is no consent form."));
}
