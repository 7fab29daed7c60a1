/*
 * Checks the buttons that show one catalogue element: their node names, the typed access to their
 * data and which picture parts are visible. Each test builds a button for one element type, puts
 * it into the scene and sets data on it, and wrong data must throw.
 */
using Engine.Tests;
using SkiaSharp;

namespace Wubbix.Tests.Progress;

public class CreateElementButtonTests : StageFixture
{
    private static CreateData Catalogue => CreateData.Instance;

    private CreateElementButton Put(CreateElementButton button)
    {
        Scene.Add(button.Node);
        return button;
    }

    [Fact]
    public void A_button_is_named_after_what_it_shows()
    {
        var button = Put(CreateElementButton.Build(CreateElement.ElemType.deco, Rect.Centre(114, 118), () => { }));
        // The prefix and the label form the node's name, with the line break turned into a space.
        button.SetElementData(new CreateElementDeco { Name = "x", ButtonLabel = "Big\nhearts" }, "Card");
        Assert.Equal("Card-Big hearts", button.Node.Name);
        // An empty prefix keeps the old name, yet the data behind the button is replaced.
        button.SetElementData(Catalogue.AllDecos["__deco_stars"], "");
        Assert.Equal("Card-Big hearts", button.Node.Name);
        Assert.Equal("__deco_stars", button.Deco!.Name);
        // The typed getters cast what the button holds, so asking a deco button for a Proto fails,
        // and food is refused on setting.
        Assert.Throws<InvalidCastException>(() => button.Proto);
        Assert.Throws<ArgumentException>(() => button.SetElementData(Catalogue.AllFood["apple"], ""));
    }

    [Theory]
    [InlineData("None", "ColorNone")]
    [InlineData("MintGreen", "ColorBottle Color")]
    public void Only_the_parts_of_a_colour_are_seen(string colour, string parts)
    {
        var button = Put(CreateElementButton.Build(CreateElement.ElemType.color, Rect.Centre(114, 118), () => { }));
        button.SetElementData(Catalogue.AllProtoColors[colour], "");
        // The expected parts are listed in child order: "None" shows ColorNone alone, a real
        // colour shows ColorBottle and Color.
        Assert.Equal(parts.Split(' '), button.Node.Children.Where(part => part.Active && part.Name.StartsWith("Color")).Select(part => part.Name));
    }

    [Fact]
    public void A_set_of_colours_has_three()
    {
        var button = Put(CreateElementButton.BuildDecoColor(Rect.Centre(114, 72), () => { }));
        // A bare list with a single colour is accepted and dyes Color0, whereas an element with
        // two colours is refused.
        button.SetDecoColorData([SKColors.Red]);
        Assert.Equal(SKColors.Red, button.Node.Find("Color0")!.Get<Image>()!.Dye);
        Assert.Throws<ArgumentException>(() => button.SetDecoColorData(new CreateElementDecoColor { Name = "two", Colors = [SKColors.Red, SKColors.Blue] }, ""));
    }
}
