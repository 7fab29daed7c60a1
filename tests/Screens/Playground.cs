/*
 * Builds one panel with a name field, a scrolling shelf, dots, a slider, a purse and two buttons,
 * then touches it in different ways. Each exhibit first calls PutUp, which builds the same scene
 * from the small methods below it, and then presses, drags, taps or types at fixed places on the
 * board. Those places depend on the rectangles given in these methods, so moving a piece means
 * moving the touches too.
 */
using System.Numerics;
using SkiaSharp;

namespace Screens;

/// <summary>Every piece that answers fingers, in use.</summary>
[Exhibits]
static class Playground
{
    private static readonly string[] Food = ["apple", "banana", "carrot", "cookie", "milk", "pizza", "ice-cream", "chilli"];

    public static void AtRest(Stand stand) => PutUp(stand);

    public static void Pressed(Stand stand)
    {
        PutUp(stand);
        // Inside the Feed button, which reaches from 55 to 285 across. The finger is not lifted,
        // so the button stays down.
        stand.Press(180, 1215);
    }

    public static void Dragged(Stand stand)
    {
        PutUp(stand);
        // Drags upwards within the shelf and lets go, so the foods move on to later rows.
        stand.Drag(300, 560, 300, 330, .25f);
    }

    public static void PulledPastTheEnd(Stand stand)
    {
        PutUp(stand);
        // Pulls down while the list is at its top. The finger holds on at the end, or the list
        // could glide back before the picture.
        stand.Drag(300, 360, 300, 700, .25f, holds: true);
    }

    public static void Writing(Stand stand)
    {
        PutUp(stand);
        // The tap hits the middle of the name field; the keys follow .2 seconds later, when it can
        // take them.
        stand.Tap(300, 160);
        stand.Later(.2f, () => stand.Stage.Keys.Type("Wubbi the 1st "));
    }

    public static void Spotlight(Stand stand)
    {
        PutUp(stand);
        var dark = new Node("Dark", Rect.OnBoard(300, 650, 600, 1300)) { new Group { Opacity = .78f } };
        // The inverted mask hides what lies inside its rounded rectangle and lets the paint show
        // outside. The paint is far larger than the board, so it covers the rest of it from the
        // hole's centre.
        var hole = new Node("Hole", Rect.OnBoard(300, 328, 178, 226)) { new Mask { Radius = 40, Inverted = true } };
        hole.Add(new Node("Paint", Rect.Centre(2000, 3000)) { new Colour(new SKColor(0xFF74346B)), new TouchArea() });
        dark.Add(hole);
        stand.Canvas.Add(dark);
    }

    private static void PutUp(Stand stand)
    {
        stand.Background = new SKColor(0xFFF7B7C3);
        var canvas = stand.Canvas;
        // Added first, so that it lies beneath the pieces that follow.
        canvas.Add(new Node("Panel", Rect.OnBoard(300, 620, 540, 1030)) { new Paper(PaperStyle.Panel), new TouchArea() });
        canvas.Add(NameField());
        canvas.Add(Shelf());
        canvas.Add(Dots());
        canvas.Add(Volume());
        canvas.Add(Purse());
        canvas.Add(PushButton("Feed", Rect.OnBoard(170, 1215, 230, 84), PaperStyle.ButtonPrimary, TextStyle.Button));
        canvas.Add(PushButton("Later", Rect.OnBoard(430, 1215, 230, 84), PaperStyle.ButtonSecondary, TextStyle.Button with { Color = Palette.Ink }));
    }

    private static Node NameField()
    {
        // This one label is given to the input field, which writes into it, and to the Text node,
        // which shows it. The hint is shared in the same way and has the same margins, so both
        // texts start at the same place.
        var text = new Label(TextStyle.Speech with { Align = TextAlign.Left, SmallestSize = 12 });
        var hint = new Node("Hint", Rect.Fill(26, 0, 26, 0)) { new Label("Name your slime", TextStyle.Speech with { Align = TextAlign.Left, Color = Palette.PaleInk }) };
        return new("Name", Rect.OnBoard(300, 160, 400, 64))
        {
            new Paper(PaperStyle.Track),
            new InputField(text) { Limit = 20, Hint = hint },
            new Node("Text", Rect.Fill(26, 0, 26, 0)) { text },
            hint,
        };
    }

    private static Node Shelf()
    {
        // The height starts at 0 and the grid sets it from its cards. Twenty cards in three
        // columns make seven rows, at least 7 * 190 + 6 * 22 = 1462 high, so there is plenty to
        // scroll in a shelf of 610.
        var foods = new Node("Foods", Rect.Top(0))
        {
            new Grid(142, 190) { Columns = 3, Spacing = new Vector2(22, 22), Padding = 18, FitsHeight = true, Align = new(.5f, 1) },
        };
        // Goes round the eight foods, so card 8 is an apple again.
        for (int i = 0; i < 20; i++) foods.Add(Card(Food[i % Food.Length]));
        return new("Shelf", Rect.OnBoard(300, 520, 508, 610))
        {
            new Mask { Radius = 30 }, new ScrollView(foods), foods,
        };
    }

    private static Node Card(string food) => new(food, Rect.Centre(142, 190))
    {
        new Paper(PaperStyle.FoodCard), new Button(),
        new Node("Picture", Rect.Centre(96, 96).Shift(0, 22)) { new Image($"food/{food}") },
        new Node("Name", Rect.Bottom(48)) { new Label(food, TextStyle.Line) },
    };

    private static Node Dots()
    {
        // The toggle group sits on the row and joins the dots, of which Dot 1 starts switched on.
        var row = new Node("Dots", Rect.OnBoard(300, 868, 300, 40)) { new Row(16) { Align = new(.5f, .5f) }, new ToggleGroup() };
        for (int i = 0; i < 5; i++)
        {
            var mark = new Node("Mark", Rect.Fill(2)) { new Paper(PaperStyle.RoundButton) };
            // The margin of 8 widens the touchable area around a dot only 26 wide.
            row.Add(new Node($"Dot {i}", Rect.Centre(26, 26)) { new Paper(PaperStyle.Track), new Toggle(i == 1) { Mark = mark, Margin = 8 }, mark });
        }
        return row;
    }

    private static Node Volume()
    {
        var fill = new Node("Fill", Rect.Fill(4)) { new Paper(PaperStyle.Flat(Palette.Marigold)) };
        var handle = new Node("Handle", Rect.Left(52, 52).PivotAt(.5f, .5f)) { new Paper(PaperStyle.RoundButton) };
        // The slider moves the fill and the handle, but both must also be children to be seen. The
        // handle comes last and so lies over the fill.
        return new("Volume", Rect.OnBoard(300, 950, 380, 30))
        {
            new Paper(PaperStyle.Track), new Slider { Fill = fill, Handle = handle, Value = .6f }, fill, handle,
        };
    }

    private static Node Purse()
    {
        var amount = new Label("12,450", TextStyle.Number);
        // The width of 10 is only a start: FitText sizes the amount to its label, and the row then
        // fits the pill around coin and amount. A longer number makes a wider purse.
        return new("Purse", Rect.OnBoard(300, 1040, 10, 60))
        {
            new Paper(PaperStyle.Pill), new Row(8) { FitsWidth = true, Padding = new(18, 0), Align = new(.5f, .5f) },
            new Node("Coin", Rect.Centre(40, 40)) { new Image("marks/coin") },
            new Node("Amount", Rect.Centre(10, 40)) { amount, new FitText(amount) },
        };
    }

    /// <summary>
    /// The text serves as the node's name too, so two buttons with the same words would share a
    /// name.
    /// </summary>
    private static Node PushButton(string text, Rect rect, PaperStyle paper, TextStyle style) =>
        new(text, rect) { new Paper(paper), new Button(), new Node("Text", Rect.Fill()) { new Label(text, style) } };
}
