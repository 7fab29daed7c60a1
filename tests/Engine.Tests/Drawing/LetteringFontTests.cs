using System.Buffers.Binary;
using System.Text;

namespace Engine.Tests;

public class LetteringFontTests
{
    /// <summary>Windows refuses a font that lacks one of these, and shows no text at all.</summary>
    [Fact]
    public void The_font_has_all_ten_tables_in_their_order()
    {
        var font = new Lettering(AssetFolder.Beside(AppContext.BaseDirectory)).Typeface;
        Assert.Equal(["OS/2", "cmap", "glyf", "head", "hhea", "hmtx", "loca", "maxp", "name", "post"], font.GetTableTags().Select(Name));
    }

    private static string Name(uint tag)
    {
        byte[] letters = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(letters, tag);
        return Encoding.ASCII.GetString(letters);
    }
}
