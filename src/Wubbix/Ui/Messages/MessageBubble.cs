using System.Numerics;
using static System.FormattableString;

namespace Wubbix.Ui;

/// <summary>A strip of plum paper, as large as its words need, perhaps with a picture, perhaps with a tail that points at something.</summary>
public sealed class MessageBubble : Component
{
    private const float LineHeight = 28, Height = 60, SlimHeight = 46, Longest = 380, Margin = 16, LowerMargin = 8;
    private const float PictureSize = 76, SlimPictureSize = 60, RoomWithPicture = 118, RoomWithout = 60;

    // The tail's place is a share of the width, in steps, so that few different papers are cut.
    private const int StepsToSide = 7;
    private const float TailLength = 14, OutermostTail = .34f;

    private static readonly PaperStyle Strip = new(sheet => Cut(sheet, "", ""));
    private static readonly PaperStyle[]
        Standing = Tailed(static (sheet, tail) => Cut(sheet, "", Tail(tail, sheet.Height / 2, -1))),
        Hanging = Tailed(static (sheet, tail) => Cut(sheet, Tail(tail, -sheet.Height / 2, 1), ""));

    private readonly Label text = new(new TextStyle(17) { Weight = 138, Color = Palette.Paper, LineHeight = LineHeight / 17, Wrap = true });
    private readonly Image image = new();
    private readonly Paper paper = new(Strip);
    private readonly Node textNode, imageNode;
    private readonly float height;

    private MessageBubble(bool isSlim)
    {
        height = isSlim ? SlimHeight : Height;
        float pictureSize = isSlim ? SlimPictureSize : PictureSize;
        textNode = new("Text", Rect.Centre(Longest, 200)) { text };
        imageNode = new("Image", Rect.Left(pictureSize, pictureSize)) { image };
        imageNode.Angle = 6;
    }

    /// <param name="isSlim">Covers little of what stands round it.</param>
    public static MessageBubble Build(bool isSlim = false)
    {
        var bubble = new MessageBubble(isSlim);
        _ = new Node("Bubble", Rect.Centre(0, bubble.height)) { bubble.paper, bubble, bubble.textNode, bubble.imageNode };
        return bubble;
    }

    /// <param name="picture">Path in the art folder.</param>
    /// <param name="hasColours">Obey colours in the words.</param>
    public void Write(string words, string? picture = null, bool hasColours = true)
    {
        bool hasPicture = !string.IsNullOrEmpty(picture);
        text.Text = words;
        text.Style = text.Style with { ColorSpans = hasColours };
        image.Name = picture;
        imageNode.Active = hasPicture;
        var written = text.Arranged();
        float width = words.Length == 0 ? 0 : written.Ink.Width;
        Node.Rect!.Size = new(MathF.Ceiling(width + (hasPicture ? RoomWithPicture : RoomWithout)), height + (written.LineCount - 1) * LineHeight);
        textNode.Rect!.Position = new(hasPicture ? 34 : 0, 3);
    }

    /// <summary>Stands above its parent's pivot, or hangs below it, and points at it, as far as the canvas has room.</summary>
    public void Point(bool isDown, Vector2 canvas)
    {
        var size = Node.Rect!.Size;
        float at = Node.Parent!.LocalPosition.X, room = MathF.Max(0, (canvas.X - size.X) / 2 - Margin);
        float wanted = (at - Math.Clamp(at, -room, room)) / size.X / OutermostTail * StepsToSide;
        int step = (int)Math.Clamp(MathF.CopySign(MathF.Ceiling(MathF.Abs(wanted)), wanted), -StepsToSide, StepsToSide);
        paper.Style = (isDown ? Standing : Hanging)[step + StepsToSide];
        float away = size.Y / 2 + TailLength, lowest = (size.Y - canvas.Y) / 2 + LowerMargin - Node.Parent.LocalPosition.Y;
        Node.Rect.Position = new(-TailAt(step) * size.X, isDown ? away : MathF.Max(-away, lowest));
    }

    private static float TailAt(int step) => OutermostTail * step / StepsToSide;

    private static PaperStyle[] Tailed(Action<Sheet, float> cut) => [.. Enumerable.Range(-StepsToSide, 2 * StepsToSide + 1).Select(step => new PaperStyle(sheet =>
    {
        float corner = Radius(sheet) + 20 - sheet.Width / 2;
        cut(sheet, Math.Clamp(TailAt(step) * sheet.Width, corner, -corner));
    }))];

    private static float Radius(Sheet sheet) => MathF.Min(sheet.Height / 2, 34);

    /// <param name="above">What the upper edge has on its way to the right.</param>
    /// <param name="below">What the lower edge has on its way to the left.</param>
    private static void Cut(Sheet sheet, string above, string below)
    {
        float x = sheet.Width / 2, y = sheet.Height / 2, r = Radius(sheet);
        sheet.Cut(Invariant($"M{-x + r} {-y}{above}H{x - r}A{r} {r} 0 0 1 {x} {-y + r}V{y - r}A{r} {r} 0 0 1 {x - r} {y}{below}H{-x + r}A{r} {r} 0 0 1 {-x} {y - r}V{-y + r}A{r} {r} 0 0 1 {-x + r} {-y}Z"),
            new Cut(Palette.Plum, Palette.DeepPlum).Floating(9));
    }

    /// <param name="way">1 when the edge runs to the right, with the tail above it.</param>
    private static string Tail(float x, float y, int way) =>
        Invariant($"H{x - 16 * way}L{x - 3 * way} {y - (TailLength - 2) * way}Q{x} {y - (TailLength + 1) * way} {x + 3 * way} {y - (TailLength - 2) * way}L{x + 16 * way} {y}");
}
