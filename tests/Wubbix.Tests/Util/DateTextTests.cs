/*
 * Checks how dates are turned into text and back, and how they are kept in the preferences.
 * StrToDate throws on text it can't read, while GetPrefsDate returns the given default instead.
 */
using Engine.Tests;

namespace Wubbix.Tests.Util;

public class DateTextTests : StageFixture
{
    [Fact]
    public void A_date_reads_back_with_its_kind()
    {
        var noon = new DateTime(2024, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        // The number is the 638448912000000000 ticks of that noon plus 2 to the power of 62, the
        // mark that DateTime.ToBinary sets for UTC. Saved dates depend on this form, so it must
        // not change.
        Assert.Equal("5250134930427387904", GameUtils.DateToStr(noon));
        foreach (var kind in Enum.GetValues<DateTimeKind>())
        {
            var read = GameUtils.StrToDate(GameUtils.DateToStr(DateTime.SpecifyKind(noon, kind)));
            // DateTime's own equality ignores the kind, so both parts are compared.
            Assert.Equal((noon.Ticks, kind), (read.Ticks, read.Kind));
        }
    }

    [Theory]
    [InlineData("abc")]
    [InlineData("")]
    [InlineData("12.5")]
    public void What_is_no_date_says_so(string text) =>
        Assert.Equal("Unable to Parse date string: " + text, Assert.Throws<FormatException>(() => GameUtils.StrToDate(text)).Message);

    [Fact]
    public void A_missing_or_damaged_date_reads_as_the_default()
    {
        var fallback = new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        Assert.Equal(fallback, GameUtils.GetPrefsDate("seen", fallback));
        GameUtils.SetPrefsDate("seen", Stage.Clock.Now);
        Assert.Equal(DateTimeKind.Local, GameUtils.GetPrefsDate("seen", fallback).Kind);
        // Damages the stored text. The default must come back, not the FormatException.
        Stage.Preferences.SetText("seen", "soon");
        Assert.Equal(fallback, GameUtils.GetPrefsDate("seen", fallback));
    }
}
