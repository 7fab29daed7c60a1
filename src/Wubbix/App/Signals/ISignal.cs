namespace Wubbix.App;

/// <summary>Marks a small record that travels on the <see cref="SignalBus"/>.</summary>
public interface ISignal;
