using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>Its two shapes: a food on a shelf with its price below, and a sticker in the dress room's drawer.</summary>
public sealed partial class CustomizeElementButton
{
    /// <summary>One place on a shelf; the plank runs through it.</summary>
    public const float ShelfWidth = 166, ShelfHeight = 207, AbovePlank = 150;

    public const float FoodSize = 122, SlotSize = 120;

    private const float PlankTop = ShelfHeight / 2 - AbovePlank, WornSize = 94;

    private static readonly SKColor Unknown = new(0xFFE0AD98), SlotColour = new(0xFFFAE3CB), ChosenColour = new(0xFFFFE3DC);

    private static readonly PaperStyle
        Price = Tag(Palette.Cream, Palette.Sand), FilmPrice = Tag(Palette.Marigold, Palette.DeepMarigold), LockedPrice = Tag(Palette.Sand, Palette.DeepSand),
        CountPaper = Tag(Palette.Plum, Palette.DeepPlum), NewPaper = Tag(Palette.Tomato, Palette.DeepTomato);

    private static readonly PaperStyle Slot = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 30), SlotColour));

    private static readonly PaperStyle ChosenSlot = new(sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 30), new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 5, Thickness = 5 }.Floating(6));
        sheet.Fill(Sheet.Round(sheet.Width - 16, sheet.Height - 17, 23, 0, -1), ChosenColour);
    });

    private static readonly Clip Refusal = new Clip().X(0, 0).X(.06f, 7).X(.14f, -7).X(.22f, 5).X(.3f, -3).X(.36f, 0);
    private static readonly Clip Highlight = new Clip().Turn(0, 0).Turn(.1f, 8).Turn(.24f, -8).Turn(.36f, 4).Turn(.46f, 0).Scale(0, 1).Scale(.12f, 1.15f).Scale(.46f, 1);
    private static readonly Clip Bought = new Clip().Y(0, 0).Y(.16f, 30, EaseFunc.SineEaseOut).Y(.34f, 0, EaseFunc.SineEaseIn).ScaleY(.34f, 1).ScaleY(.4f, .9f).ScaleY(.52f, 1);

    private readonly Image icon = new(), colorOverlay = new() { Style = PictureStyle.Plain }, iconBottom = new() { Style = PictureStyle.Silhouette, Tint = Unknown };
    private readonly Label priceLabel = new(new TextStyle(16) { Weight = 145, SmallestSize = 10 }), countLabel = new(new TextStyle(13) { Weight = 150, Color = Palette.Paper, SmallestSize = 8 });

    // What it costs, told by the one of these that is shown.
    private Node? price, film, locked;
    private Node? selected, inventory;
    private readonly Node owned = Picture("marks/check", SlotSize / 2 - 12, SlotSize / 2 - 12, 40);
    private Node newBadge = null!;

    /// <summary>Below a food, messages lie between the plank and what stands on the next one.</summary>
    private float MessageFoot => IsConsumable ? .05f : .1f;

    private CustomizeElementButton() { }

    /// <summary>Food to be bought piece by piece.</summary>
    public static Node BuildFood()
    {
        var button = new CustomizeElementButton();
        button.price = At("Price", 0, -23, 92, 34, Price, Picture("marks/coin", -26, 1, 40), Text(button.priceLabel, 15, 1, 54));
        button.film = At("FilmPrice", 0, -23, 100, 34, FilmPrice, Picture("marks/play-video", -30, 1, 40), Text(new Label("Free", new TextStyle(14) { Weight = 145 }), 19, 1, 50));
        button.locked = new Node("Locked", Rect.Fill())
        {
            new Node("IconBottom", Rect.Centre(FoodSize, FoodSize)) { button.iconBottom },
            new Node("Lock", Rect.Centre(54, 54).Shift(0, PlankTop + 52)) { new Image("marks/lock") },
            At("LockedPrice", 0, -23, 92, 34, LockedPrice, Text(new Label("Locked", new TextStyle(13) { Weight = 140, Color = Palette.PaleInk }), 0, 1, 80)),
        };
        button.inventory = At("Inventory", 50, 98, 30, 30, CountPaper, Text(button.countLabel, 0, 1, 23, "CountLabel"));
        button.newBadge = BuildNewBadge(-44, PlankTop + 98);
        return new("ElementButton", Rect.Centre(ShelfWidth, ShelfHeight))
        {
            button, new Button(button.OnPress), new ButtonSound(),
            new Node("Icon", Rect.Centre(FoodSize, FoodSize)) { button.icon },
            button.locked, button.price, button.film, button.inventory, button.newBadge,
        };
    }

    /// <summary>Something for the pet to wear, or to be.</summary>
    public static Node BuildWorn()
    {
        const float Corner = SlotSize / 2 - 20;
        var button = new CustomizeElementButton { newBadge = BuildNewBadge(-SlotSize / 2 + 20, SlotSize / 2 - 11) };
        button.price = Picture("marks/coin", Corner, -Corner, 42);
        button.film = Picture("marks/play-video", Corner, -Corner, 42);
        button.locked = Picture("marks/lock", Corner, -Corner, 46);
        button.selected = new Node("Selected", Rect.Fill()) { new Paper(ChosenSlot), button.owned }.Hidden();
        return new("ElementButton", Rect.Centre(SlotSize, SlotSize))
        {
            button, new Button(button.OnPress), new ButtonSound("ElemSelect"),
            new Node("Slot", Rect.Fill()) { new Paper(Slot) }, button.selected,
            new Node("Icon", Rect.Centre(WornSize, WornSize)) { button.icon },
            new Node("ColorOverlay", Rect.Centre(WornSize, WornSize)) { button.colorOverlay },
            button.price, button.film, button.locked, button.newBadge,
        };
    }

    private void ShowPicture(CreateElement element)
    {
        var (picture, dye) = ElementPicture.Of(element);
        icon.Name = picture;
        colorOverlay.Name = dye is null ? null : picture + "-dye";
        colorOverlay.Tint = dye ?? SKColors.White;
        if (!IsConsumable) return;
        iconBottom.Name = element.ButtonImage;
        StandOnPlank(icon);
        StandOnPlank(iconBottom);
    }

    private static void StandOnPlank(Image food)
    {
        food.Node.Rect!.Pivot = new(.5f, 1 - food.Stage.Pictures[food.Name!].Foot);
        food.Node.Rect.Position = new(0, PlankTop + 2);
    }

    private void ShowState()
    {
        bool isLocked = ElemState == CreateElement.ElemState.LevelLock;
        bool isForSale = ElemState == CreateElement.ElemState.Pay || (IsConsumable && !isLocked);
        int cost = Element?.Cost ?? 0;
        priceLabel.Show(cost);
        price!.Active = isForSale && cost >= 0;
        film!.Active = isForSale && cost < 0;
        locked!.Active = isLocked;
        owned.Active = ElemState == CreateElement.ElemState.Open;
        if (IsConsumable) icon.Node.Active = !isLocked;
        else icon.Tint = SKColors.White.WithAlpha((byte)(isLocked ? 107 : 255));
    }

    private static PaperStyle Tag(SKColor face, SKColor shade) => new(sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(face, shade) { Edge = 4.5f, Thickness = 4, Lift = 4 }));

    private static Node BuildNewBadge(float x, float y)
    {
        var badge = new Node("NewBadge", Rect.Centre(54, 28).Shift(x, y))
        {
            new Paper(NewPaper), Text(new Label("New", new TextStyle(12) { Weight = 145, Color = Palette.Paper }), 0, 1, 54),
        };
        badge.Angle = 10;
        return badge.Hidden();
    }

    /// <param name="y">Counted up from the plank.</param>
    private static Node At(string name, float x, float y, float width, float height, PaperStyle paper, params Node[] parts)
    {
        var node = new Node(name, Rect.Centre(width, height).Shift(x, PlankTop + y)) { new Paper(paper) };
        foreach (var part in parts) node.Add(part);
        return node;
    }

    private static Node Picture(string name, float x, float y, float size) => new("Picture", Rect.Centre(size, size).Shift(x, y)) { new Image(name) };

    private static Node Text(Label label, float x, float y, float width, string name = "PriceLabel") => new(name, Rect.Centre(width, 30).Shift(x, y)) { label };
}
