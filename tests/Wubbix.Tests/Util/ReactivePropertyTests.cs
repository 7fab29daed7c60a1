/*
 * Tests that a ReactiveProperty tells its listeners of real changes only, and of held ones as a
 * single change.
 */
namespace Wubbix.Tests.Util;

public class ReactivePropertyTests
{
    private readonly ReactiveProperty<int> spins = new();
    private readonly List<string> heard = [];

    public ReactivePropertyTests()
    {
        spins.SetValueSilently(3);
        spins.Subscribe(now => heard.Add($"{now}"), true);
        spins.Subscribe((old, now) => heard.Add($"{old}>{now}"), true);
        // Both listeners are called on subscribing, the second with the default 0 as the old
        // value.
        Assert.Equal(["3", "0>3"], heard);
        heard.Clear();
    }

    [Fact]
    public void A_change_is_told_once()
    {
        spins.Value = 5;
        spins.Value = 5;
        Assert.Equal(["3>5", "5"], heard);
    }

    [Fact]
    public void Held_changes_are_told_as_one()
    {
        spins.Hold();
        spins.Value = 4;
        spins.Value = 7;
        Assert.Empty(heard);
        // The step over 4 is lost; the second hold changes nothing and stays silent.
        spins.Release();
        spins.Hold();
        spins.Release();
        Assert.Equal(["3>7", "7"], heard);
    }
}
