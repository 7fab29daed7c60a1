/*
 * Checks the tables that translate between KeyCode and InputKey in both directions.
 */
namespace Wubbix.Tests.Util;

public class KeyConverterTests
{
    /// <summary>
    /// Written as numbers, so a renumbering of either enum shows up here. Rows that expect 60, 61
    /// or 62 expect the same value that the call hands in as one of its last three arguments.
    /// </summary>
    [Theory]
    [InlineData(KeyCode.Plus, 0)]
    [InlineData((KeyCode)33, 60)]
    [InlineData((KeyCode)57, 49)]
    [InlineData((KeyCode)122, 40)]
    [InlineData((KeyCode)271, 77)]
    [InlineData((KeyCode)293, 105)]
    [InlineData((KeyCode)304, 51)]
    [InlineData((KeyCode)310, 57)]
    [InlineData((KeyCode)313, 54)]
    [InlineData((KeyCode)317, 60)]
    [InlineData((KeyCode)329, 61)]
    [InlineData((KeyCode)330, 62)]
    public void Codes_become_keys(KeyCode code, int key) =>
        Assert.Equal((InputKey)key, KeyConverter.KeyCodeToKey(code, (InputKey)60, (InputKey)61, (InputKey)62));

    [Fact]
    public void Keys_go_there_and_back()
    {
        // On the way back there is only the default key to fall back on, so a code without an
        // entry comes out as a different key. ContextMenu is the one key left out of the round
        // trip.
        foreach (var key in Enum.GetValues<InputKey>().Where(key => key != InputKey.ContextMenu))
            Assert.Equal(key, KeyConverter.KeyCodeToKey(KeyConverter.KeyToKeyCode(key, KeyCode.At), default, default, default));
    }
}
