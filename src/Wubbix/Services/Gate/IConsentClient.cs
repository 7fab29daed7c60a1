namespace Wubbix.Services;

/// <summary>A service that knows where consent is required, and asks for it with a form of its own. It may answer from any thread.</summary>
public interface IConsentClient
{
    /// <summary>As far as is known by now.</summary>
    ConsentStatus Status { get; }
    bool IsFormAvailable { get; }

    /// <summary>Ends when it is known whether consent is required.</summary>
    /// <param name="testDevices">Are treated as if they were in the European Economic Area.</param>
    Task Update(bool isChild, IReadOnlyList<string> testDevices);

    /// <summary>Ends when the player has answered. <see cref="ConsentManager"/> knows the answer then.</summary>
    Task ShowForm();
}
