/*
 * Tests the text helpers of GameUtils and the JSON form of lists, mostly by comparing with fixed
 * results, so a change in a format shows up at once.
 */
namespace Wubbix.Tests.Util;

public class TextTests
{
    [Fact]
    public void Hashes_are_stable()
    {
        Assert.Equal("NTIzNzk2NDM2ODc3MjA4OTY3MQ", GameUtils.Hash("abc"));
        Assert.Equal("MzA3NDQ1NzM0NTYxODI1ODc5MQ", GameUtils.Hash(""));
    }

    [Fact]
    public void Base64_fits_links_and_file_names()
    {
        // The bits fall into the groups 62, 63 and 60, in plain Base64 "+/8="; the signs are
        // swapped and the padding is dropped.
        Assert.Equal("-_8", GameUtils.Base64UriSafeEncode([0xFB, 0xFF]));
        // Lengths 0 to 4 cover each remainder by three, and with it each amount of padding that
        // decoding has to restore.
        for (int length = 0; length < 5; length++)
        {
            byte[] bytes = [.. Enumerable.Repeat((byte)0xFB, length)];
            Assert.Equal(bytes, GameUtils.Base64UriSafeDecode(GameUtils.Base64UriSafeEncode(bytes)));
        }
        Assert.Equal("Pz8_", GameUtils.Base64NoSlashEncode("???"));
        Assert.Equal("Schleim ✨ ???", GameUtils.Base64NoSlashDecode(GameUtils.Base64NoSlashEncode("Schleim ✨ ???")));
    }

    /// <summary>
    /// Joined emoji go as a whole, with their joiners and variation selectors. The heart and a
    /// joiner between letters stay, and null becomes empty text.
    /// </summary>
    [Theory]
    [InlineData("Hi\U0001F600", "Hi")]
    [InlineData("\U0001F468‍\U0001F469‍\U0001F466", "")]
    [InlineData("\U0001F9D1‍♀️ok", "ok")]
    [InlineData("I ❤️ é‍x", "I ❤️ é‍x")]
    [InlineData(null, "")]
    public void Emoji_are_cleaned_away(string? text, string cleaned) => Assert.Equal(cleaned, GameUtils.RemoveEmojis(text));

    [Fact]
    public void An_accent_stays_on_its_letter() => Assert.Equal(["e\u0301", "a", "o\u0308\u0301"], GameUtils.LettersOf("e\u0301ao\u0308\u0301"));

    /// <summary>
    /// Only \r\n counts as one break; \n\r is two and gives two spaces.
    /// </summary>
    [Fact]
    public void Line_breaks_become_single_spaces() => Assert.Equal("a b c  d", GameUtils.ReplaceNewlinesWithSpaces("a\r\nb\nc\n\rd"));

    [Fact]
    public void Links_keep_escaped_signs()
    {
        // The query must be split before unescaping, or %26 would cut the last value. The part
        // after # is dropped, and a key without a value gets empty text.
        var parameters = GameUtils.GetUriQueryParams("wubbix://gift?a=1&b&c=x+y%2Bz%26#top");
        Assert.Equal(new Dictionary<string, string> { ["a"] = "1", ["b"] = "", ["c"] = "x y+z&" }, parameters);
        Assert.Empty(GameUtils.GetUriQueryParams("wubbix://gift"));
    }

    /// <summary>
    /// Six digits get full opacity, eight end with their own alpha. Three are no shorthand but are
    /// read as a number, padded with zeros on the left.
    /// </summary>
    [Theory]
    [InlineData("#FF8000", "FF8000FF")]
    [InlineData("00000080", "00000080")]
    [InlineData("FFF", "00000FFF")]
    public void Colours_read_and_write(string text, string written) => Assert.Equal(written, GameUtils.HexToColor(text).ToHexString());

    [Fact]
    public void A_list_passes_through_json()
    {
        Assert.Equal("""{"list":["a","b"]}""", JsonList<string>.FromList(["a", "b"]));
        Assert.Equal(["x"], JsonList<string>.FromJson(JsonList<string>.FromList(["x"], true)));
    }
}
