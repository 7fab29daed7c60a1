/*
 * Checks that SignalBus keeps its listeners straight when they change during a call and when one
 * is added twice. Both tests define the signal first and then read the shared list of what was
 * heard.
 */
namespace Wubbix.Tests.App;

public sealed class SignalBusTests : IDisposable
{
    private readonly record struct Rang(int Times) : ISignal;

    private readonly QuietHost host = new();
    private readonly List<string> heard = [];

    private static SignalBus Bus => SignalBus.Instance;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Listeners_may_come_and_go_while_they_are_called()
    {
        Bus.DefineSignal<Rang>();
        Bus.AddListener<Rang>(Once);
        Bus.AddListener<Rang>(Always);

        Bus.Fire(new Rang(1));
        Bus.Fire(new Rang(2));

        // Once removes itself in the first round without making the bus skip Always, and the
        // listener it adds still hears that same round, as the last.
        Assert.Equal(["once 1", "always 1", "late 1", "always 2", "late 2"], heard);

        void Once(Rang signal)
        {
            heard.Add($"once {signal.Times}");
            // Delegates made from the same method and target are equal, so this finds the entry
            // added above.
            Bus.RemoveListener<Rang>(Once);
            Bus.AddListener<Rang>(s => heard.Add($"late {s.Times}"));
        }
        void Always(Rang signal) => heard.Add($"always {signal.Times}");
    }

    [Fact]
    public void Removing_takes_one_of_two_equal_entries()
    {
        Bus.DefineSignal<Rang>();
        Bus.AddListener<Rang>(Hear);
        Bus.AddListener<Rang>(Hear);
        Bus.RemoveListener<Rang>(Hear);
        Bus.Fire<Rang>();
        Assert.Single(heard);

        void Hear(Rang signal) => heard.Add("rang");
    }
}
