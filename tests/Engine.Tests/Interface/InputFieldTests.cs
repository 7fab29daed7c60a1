/*
 * Checks writing, choosing, copying and caret placement in an `InputField` limited to 8
 * characters. `Type` feeds keys and text to `Stage.Keys` in order and then steps a frame, while
 * taps or `Focus` decide whether the field listens. The texts handed over when writing ends gather
 * in `done`.
 */
namespace Engine.Tests;

public class InputFieldTests : InterfaceFixture
{
    private readonly Label label = new(TextStyle.Line);
    private readonly List<string> done = [];
    private readonly InputField field;

    public InputFieldTests()
    {
        field = Put(new InputField(label) { Limit = 8, Done = done.Add }, 300, 600, 300, 60);
        field.Node.Add(new Node("Text", Rect.Fill(20)) { label });
    }

    private void Type(params object[] what)
    {
        foreach (object one in what)
        {
            // Anything that isn't a `Key` has to be a string, or the cast throws.
            if (one is Key key) Stage.Keys.Press(key);
            else Stage.Keys.Type((string)one);
        }
        Step();
    }

    [Fact]
    public void Writes_from_the_first_tap_to_the_last()
    {
        int backs = 0;
        Stage.Keys.Pressed += _ => backs++;
        // The field has no focus yet, so this text must not turn up in it.
        Type("lost");
        Tap(300, 600);
        Assert.True(Stage.Keys.WantsText);
        // The caret goes before the y, the m is deleted, and "<b>" is put in front: "slimy"
        // becomes "sliy", then "<b>sliy". The tag stays visible as plain text.
        Type("slimy", Key.Left, Key.Backspace, Key.Home, "<b>");
        Assert.Equal("<b>sliy", label.Text);
        // The first Back only ends the writing and is kept from other listeners; the next one
        // reaches them.
        Type(Key.Back);
        Assert.Equal(["<b>sliy"], done);
        Assert.Equal(0, backs);
        Type(Key.Back);
        Assert.Equal(1, backs);

        Tap(300, 600);
        Type(Key.SelectAll, "new");
        Tap(300, 900);
        Assert.Equal(["<b>sliy", "new"], done);
        Tap(300, 600);
        // Hiding the field ends the writing too, so `done` gets a third entry.
        field.Node.Active = false;
        Assert.Equal(3, done.Count);
        Assert.False(Stage.Keys.WantsText);
    }

    /// <summary>
    /// The astronaut is one character to a player but five UTF-16 units, so eight of them fit the
    /// limit and the "!" doesn't. Line breaks and tabs are dropped.
    /// </summary>
    [Theory]
    [InlineData("123456789", "12345678")]
    [InlineData("a\nb\tc", "abc")]
    [InlineData("👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀!", "👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀👩‍🚀")]
    public void Counts_characters_as_players_do(string typed, string text)
    {
        field.Focus();
        Type(typed);
        Assert.Equal(text, field.Text);
    }

    [Fact]
    public void Deletes_whole_characters_and_copies_what_is_chosen()
    {
        field.Focus();
        Type("a👩‍🚀b", Key.Left, Key.Backspace);
        Assert.Equal("ab", field.Text);
        Type(Key.SelectAll, Key.Cut, Key.Paste, Key.Paste);
        Assert.Equal("abab", field.Text);
        Stage.Platform.Clipboard.Copy("");
        Type(Key.SelectAll, Key.Paste);
        // Pasting from an empty clipboard leaves the chosen text as it was.
        Assert.Equal("abab", field.Text);
    }

    [Fact]
    public void The_caret_goes_where_the_finger_taps()
    {
        field.Text = "mmmm";
        Step();
        var caret = label.Arranged().CaretAt(1);
        // The caret's X counts from the middle of the field at 300. The tap lands just right of
        // the first m, so the i goes in after it.
        Tap(300 + caret.X + 2, 600);
        Type("i");
        Assert.Equal("mimmm", field.Text);
        // Still inside the field, which ends at 450, but beyond the text, so the caret goes to the
        // end.
        Tap(440, 600);
        Type("i");
        Assert.Equal("mimmmi", field.Text);
    }
}
