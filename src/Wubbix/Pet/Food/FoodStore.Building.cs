/*
 * Builds the food stall and moves its awning. Build makes the store and sets it in a full-screen
 * node with the dimmer, the peeking pet and the stall; the shelves are still empty then and are
 * filled by Prepare or the first Show. The scroll view moves the shelves behind a mask, Planks
 * draws a board under each row, and LateUpdate turns the scroll speed into a sway of the awning.
 */
using System.Numerics;

namespace Wubbix.Pet;

public sealed partial class FoodStore : ILateUpdated
{
    private const int InRow = 3;

    // On the board: the shelves show between the awning and the stall's foot.
    private const float ShelvesTop = 430, ShelvesBottom = 1252, StallMiddle = 815;

    /// <summary>Awning units a second: the cloth sways as fast as the shelves run.</summary>
    private const float SwayPerSpeed = .00002f, MostSway = .04f;

    private const string Plank = "rooms/plank";
    private const float PlankWidth = 540;
    private static readonly PictureLook PlankLook = new(PictureStyle.WithEdge(5, PlankWidth));

    private static readonly PaperStyle SignPaper = new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 20), new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 6, Thickness = 8 }.Floating(5)));

    /// <summary>
    /// The 6 of padding at the top returns in Planks.Draw; change both together, or the boards no
    /// longer meet the foods.
    /// </summary>
    private readonly Node shelves = new("Shelves", Rect.Top(0))
    {
        new Planks(), new Grid(CustomizeElementButton.ShelfWidth, CustomizeElementButton.ShelfHeight) { Columns = InRow, FitsHeight = true, Padding = new(0, 6, 0, 0), Align = new(.5f, 1) },
    };

    private readonly ScrollView scroll;
    /// <summary>
    /// OnShow opens stall, sign and close button as three pieces, so the last two are not children
    /// of the stall.
    /// </summary>
    private readonly Node stall, awning, sign, closeButton;

    /// <summary>Small enough for the room between the milestone badge and the sign.</summary>
    private static readonly PeekingLook Shopkeeper = new() { PetSize = .64f, PetRise = 78 };

    private FoodStore()
    {
        scroll = new(shelves);
        awning = new("Awning", Rect.OnBoard(300, 352, 556, 111).PivotAt(.5f, 1)) { new Image("rooms/awning") { Style = PictureStyle.WithEdge(6, 556) } };
        sign = new("Sign", Rect.OnBoard(300, 351, 364, 66)) { new Paper(SignPaper), new Node("Text", Rect.Fill(0, 0, 0, 8)) { new Label("Food store", TextStyle.Ribbon with { Size = 27 }) } };
        closeButton = PaperButton.Close(Rect.OnBoard(552, 346, 66, 66), UserHide);
        stall = new("Stall", Rect.Fill())
        {
            new Node("Wall", Rect.OnBoard(300, StallMiddle, 512, 886)) { new Image("rooms/stall-wall") { Style = PictureStyle.WithEdge(8, 886) } },
            new Node("ShelfView", Rect.OnBoard(300, (ShelvesTop + ShelvesBottom) / 2, 600, ShelvesBottom - ShelvesTop)) { new Mask(), scroll, shelves },
            awning,
        };
    }

    public static Node Build()
    {
        var store = new FoodStore();
        return new("FoodStore", Rect.Fill())
        {
            store, new TouchArea(), new Node("Dim", Rect.Fill()) { new RoomDimmer() },
            PeekingPet.Build(408, Shopkeeper), store.stall, store.sign, store.closeButton,
        };
    }

    public void LateUpdate()
    {
        // A speed of 1000 gives .02 and a height of .98; from 2000 on the sway stays at .04, and
        // scrolling the other way stretches the cloth to at most 1.04.
        float sway = Math.Clamp(scroll.Velocity.Y * SwayPerSpeed, -MostSway, MostSway);
        // The cap at 1 keeps a frame longer than an eighth of a second from shooting past the
        // goal.
        awning.LocalScale = Vector3.Lerp(awning.LocalScale, new(1, 1 - sway, 1), MathF.Min(1, 8 * Clock.Delta));
    }

    /// <summary>The boards under the foods, one a row.</summary>
    private sealed class Planks : Component, IDrawn
    {
        public void Draw(Painter painter)
        {
            float top = painter.Area.Top + 6 + CustomizeElementButton.AbovePlank;
            for (; top < painter.Area.Bottom; top += CustomizeElementButton.ShelfHeight)
                painter.Draw(Stage.Pictures[Plank], SkiaSharp.SKRect.Create(-PlankWidth / 2, top, PlankWidth, 32), PlankLook);
        }
    }
}
