/*
 * Puts the pet card together from nodes and holds its looks and its opening motion. The field
 * initialisers make the parts that are filled in later, the constructor hangs them into one panel,
 * and Build returns a node with the handler beside the hidden panel. Opening the card switches the
 * panel on and fires SHOW_PANEL. Places are written in board units and turned by At into distances
 * from the clasp, round which the card swings.
 */
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>The card hangs from a ribbon round the pet's neck.</summary>
public sealed partial class PetIDHandler
{
    private const string SHOW_PANEL = "ShowPanel";

    // On the board.
    private const float Clasp = 548, Middle = 300, Width = 524, Height = 616, HeadHeight = 106;

    private static readonly SKColor Mint = new(0xFFD6F3E4), Field = new(0xFFFFFAF2);

    /// <summary>
    /// Moves the node named Card, whose origin is the clasp, so the turns swing it like a pendulum.
    /// It settles after .5 second, within the .6 that AfterOpening blocks a second press.
    /// </summary>
    private static readonly Choreography Moves = new Choreography().On(SHOW_PANEL, new Clip().Of("Card")
        .Y(0, 700).Y(.2f, -16, EaseFunc.CubicEaseOut).Y(.32f, 0).Turn(0, 8).Turn(.2f, -4).Turn(.36f, 2).Turn(.5f, 0));

    /// <summary>
    /// The group over the photo starts at opacity 0 and this brings it back there, so the white is
    /// seen only for .12 second.
    /// </summary>
    private static readonly Clip Flash = new Clip().Opacity(0, 1).Opacity(.12f, 0);

    private static readonly PaperStyle Head = new(static sheet =>
    {
        const float Radius = 40, Fold = 8;
        // Only the upper corners are round. Path data needs a point in its decimals, hence the
        // invariant format; a culture with decimal commas would break the path.
        string Strip(float height) => FormattableString.Invariant(
            $"M{-sheet.Width / 2} {-sheet.Height / 2 + height}V{-sheet.Height / 2 + Radius}a{Radius} {Radius} 0 0 1 {Radius} {-Radius}H{sheet.Width / 2 - Radius}a{Radius} {Radius} 0 0 1 {Radius} {Radius}V{-sheet.Height / 2 + height}Z");
        sheet.Fill(Strip(sheet.Height), Palette.DeepRose);
        // On a head 106 high the rose ends at 45 and the deep rose at 53, which leaves a fold of 8
        // along the foot.
        sheet.Fill(Strip(sheet.Height - Fold), Palette.Rose);
        sheet.Fill(Sheet.Round(94, 20, 10, 0, -sheet.Height / 2 + 30), Palette.DeepPlum);
    });

    private static readonly PaperStyle Frame = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 22), new Cut(Palette.Paper) { Edge = 4, Lift = 6 }));
    private static readonly PaperStyle NameField = new(static sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 28), Field));
    private static readonly PaperStyle Buckle = new(static sheet => sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, 12), new Cut(Palette.Marigold, Palette.DeepMarigold) { Edge = 5, Thickness = 5 }));

    private readonly Node panel = new("Panel", Rect.Fill());
    private readonly Node photoFlash = new("Flash", Rect.Fill(6)) { new Colour(SKColors.White), new Group { Opacity = 0 } };
    private readonly Animator animator = new(Moves);
    private readonly Photo _profilePhoto = new(radius: 16);
    private readonly InputField _nameInputField;
    private readonly Label _registerDateText = new(new TextStyle(15.5f) { Align = TextAlign.Left, Color = Palette.Plum, SmallestSize = 10 });
    private readonly SlimeIdItem _rankItem = SlimeIdItem.BuildLine("RankField", At(402, 796, 270, 54), "marks/star");
    /// <summary>
    /// Centres 168 apart and tiles 152 wide leave gaps of 16 between the three.
    /// </summary>
    private readonly SlimeIdItem _typeItem = SlimeIdItem.BuildTile("TypeField", At(132, 1032, 152, 128), Mint);
    private readonly SlimeIdItem _colorItem = SlimeIdItem.BuildTile("ColorField", At(300, 1032, 152, 128), Palette.ColorTint);
    private readonly SlimeIdItem _decoItem = SlimeIdItem.BuildTile("DecoField", At(468, 1032, 152, 128), Palette.FoodTint);

    private PetIDHandler()
    {
        // One label serves two owners: the input field is built on it, and the Name node gives it
        // its place on the card.
        var name = new Label(new TextStyle(21) { Weight = 145, Align = TextAlign.Left, SmallestSize = 8, ColorSpans = false });
        _nameInputField = new InputField(name) { Limit = 16, Done = _ => SetNewPetName() };
        var profile = new Node("Profile", At(146, 810, 180, 268))
        {
            new Paper(Frame), new Node("ProfilePhoto", Rect.Fill(7)) { _profilePhoto }, photoFlash,
            new Node("PhotoButton", Rect.At(new(1, 0), 58, 58).PivotAt(.5f, .5f).Shift(-4, 12))
            {
                new Paper(PaperStyle.RoundButton), new Button(UpdateProfilePhoto) { Margin = 8 }, new ButtonSound("Flash"),
                new Node("Sign", Rect.Centre(44, 44).Shift(0, 2)) { new Image("signs/camera") { Style = PictureStyle.Plain } },
            },
        };
        // Tilts the frame, photo, flash and camera button as one, since all hang under this node.
        profile.Angle = 3;
        panel.Add(new ModalPanel());
        panel.Add(animator);
        panel.Add(new TouchArea());
        panel.Add(new Node("Dim", Rect.Fill()) { new RoomDimmer() });
        panel.Add(PeekingPet.Build(Clasp + 14, new() { PetMood = "calm", PetRise = 62, HasMouth = false, WornByPet = BuildRibbon() }));
        // A node without size at the clasp. At turns board places into shifts from it: the name
        // field at 402, 709 becomes 102 to the right and 161 down.
        panel.Add(new Node("Card", Rect.OnBoard(Middle, Clasp, 0, 0))
        {
            new Node("Paper", At(Middle, Clasp + Height / 2, Width, Height)) { new Paper(PaperStyle.Panel) },
            new Node("Head", At(Middle, Clasp + HeadHeight / 2, Width, HeadHeight)) { new Paper(Head) },
            new Node("Title", At(Middle, 620, 300, 50)) { new Label("Pet card", TextStyle.Ribbon with { Size = 27, Outline = Palette.DeepRose, Depth = 0 }) },
            new Node("Buckle", At(Middle, Clasp, 38, 62)) { new Paper(Buckle) },
            profile,
            new Node("NameInputField", At(402, 709, 272, 66))
            {
                new Paper(NameField), _nameInputField, new Node("Name", Rect.Fill(20, 0, 60, 0)) { name },
                new Node("Pencil", Rect.Right(42, 42).Shift(-12, 0)) { new Image("icons/pencil") },
            },
            _rankItem.Node,
            new Node("RegisterDateText", At(402, 880, 270, 34)) { _registerDateText },
            _typeItem.Node, _colorItem.Node, _decoItem.Node,
            PaperButton.Primary("DressButton", At(Middle, 1158, 268, 86), "Dress up", GoToDressRoom),
            PaperButton.Close(At(548, 566, 66, 66), ClosePanel),
        });
    }

    public static Node Build()
    {
        var handler = new PetIDHandler();
        // Only the panel is hidden; the handler stays active beside it, and can be found and hear
        // signals while the card is closed.
        return new("IdPanel", Rect.Fill()) { handler, handler.panel.Hidden() };
    }

    /// <summary>A place on the board for a piece of the card, which hangs from its clasp.</summary>
    private static Rect At(float x, float y, float width, float height) => Rect.Centre(width, height).Shift(x - Middle, Clasp - y);

    /// <summary>Cut off where the jelly ends.</summary>
    private static Node BuildRibbon()
    {
        // The band is 580 wide and the mask 466, so 57 units are cut off at either end.
        var band = new PaperStyle(static sheet => sheet.Cut("M-290 -66L0 40L290 -66V-14L0 92L-290 -14Z", new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 5, Thickness = 12 }));
        return new("Neck", Rect.Centre(466, 386)) { new Mask(), new Node("Band", Rect.Centre(580, 190).Shift(0, -112)) { new Paper(band) } };
    }
}
