/*
 * Pins how GetValue reads text as the kind of its default, and when that default comes back
 * instead.
 */
namespace Wubbix.Tests.App;

public class RemoteValueTests
{
    private readonly Dictionary<string, string> values = new() { ["half"] = "12.5", ["long"] = "4294967297", ["on"] = "true", ["word"] = "soon", ["comma"] = "0,5", ["nan"] = "NaN" };

    [Fact]
    public void What_can_t_be_read_as_its_kind_gives_the_default()
    {
        Assert.Equal((7, 12.5f), (values.GetValue("half", 7), values.GetValue("half", 7f)));
        Assert.Equal((7f, 7f), (values.GetValue("comma", 7f), values.GetValue("nan", 7f)));
        // 4294967297 is 2^32 + 1: too large for an int, it gives its low 32 bits, 1, and not the
        // default.
        Assert.Equal(1, values.GetValue("long", 7));
        Assert.Equal((true, true, false), (values.GetValue("on", false), values.GetValue("word", true), values.GetValue("none", false)));
    }
}
