/*
 * Builds the nodes of an album card and fills them for a thing of the catalogue or for an amount
 * of gems. Build makes the nodes once; ShowElement and ShowGems then reuse them, and both go
 * through ShowHead, ShowName and HidePicture. Since a card can change from one content to the
 * other, each has to reset the marks that the other may have left on. A tap on the card runs Zoom,
 * and Welcome holds back a card that has just been won.
 */
using SkiaSharp;
using Wubbix.Services;

namespace Wubbix.Gallery;

/// <summary>What the card looks like.</summary>
public sealed partial class AlbumCard
{
    public const float Width = AlbumCardLook.Width, Height = AlbumCardLook.Height;

    private const float PictureSize = 88;

    private static readonly TextStyle HeadLetters = new(11) { Weight = 145, Color = Palette.Paper, OutlineWidth = 62, Align = TextAlign.Left };
    private static readonly TextStyle NameLetters = new(14) { Weight = 140, SmallestSize = 9 };
    private static readonly SKColor Gold = new(0xFFFFE98F);

    private static readonly PaperStyle Tag = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Marigold, Palette.DeepMarigold) { Edge = 4, Thickness = 3.5f }));

    private static readonly PaperStyle Badge = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Tomato, Palette.DeepTomato) { Edge = 4, Thickness = 3 }));

    /// <summary>
    /// Show, Hide and Welcome switch the whole card here and leave the Active flags of its marks
    /// alone.
    /// </summary>
    private readonly Group look = new();
    private readonly Button press = new();
    private readonly Paper paper = new(AlbumCardLook.Slime.Paper(0));
    private readonly Image picture = new();
    private readonly Label head = new(HeadLetters), name = new(NameLetters);
    private readonly Node cardLock = new Node("CardOverlay", Rect.Bottom(42, 42).PivotAt(.5f, .5f).Shift(52, 58)) { new Image("marks/lock") }.Hidden();
    private readonly Node film = new("Film", Rect.Centre(33, 33).Shift(-20, 1)) { new Image("marks/play-video") };
    private readonly Node getText = new("Text", Rect.Centre(40, 26)) { new Label("Get", new TextStyle(13) { Weight = 150 }) };
    private readonly Node getNow, newBadge;
    private readonly Particles appears = new("badge-card");

    private AlbumCard()
    {
        press.Clicked = Zoom;
        cardLock.Angle = -8;
        getNow = new Node("GetNow", Rect.Bottom(84, 30).PivotAt(.5f, .5f).Shift(0, -9))
        {
            // It hangs half out of the card.
            new TouchArea(), new Paper(Tag), film, getText,
        }.Hidden();
        newBadge = new Node("NewBadge", Rect.Bottom(56, 27).PivotAt(.5f, .5f).Shift(49, 55))
        {
            new Paper(Badge), new Node("Text", Rect.Fill(0, 0, 0, 3)) { new Label("New", new TextStyle(11.5f) { Weight = 142, Color = Palette.Paper }) },
        }.Hidden();
        newBadge.Angle = -8;
    }

    /// <param name="rect">As large as <see cref="Width"/> and <see cref="Height"/>; give the node a scale for another size.</param>
    public static AlbumCard Build(Rect rect)
    {
        var card = new AlbumCard();
        // Adding the card to the node ties the two together, so the node needn't be kept here: it
        // is reached through the card's Node.
        _ = new Node("AlbumCard", rect)
        {
            card, card.look, card.press, new ButtonSound(), card.paper,
            new Node("AssetTypeTitle", Rect.Top(AlbumCardLook.HeadHeight).Shift(11, 0)) { card.head },
            new Node("AssetImage", Rect.Centre(PictureSize, PictureSize).Shift(0, 2)) { card.picture },
            new Node("AssetName", Rect.Bottom(Width - 16, AlbumCardLook.NameHeight + 8)) { card.name },
            card.cardLock, card.getNow, card.newBadge,
            new Node("Appears", Rect.Centre(0, 0)) { card.appears },
        };
        return card;
    }

    private void ShowElement(CreateElement element, CardDisplayState state)
    {
        int tier = TierOf(element);
        var kind = AlbumCardLook.Of(element.Type);
        // A special offer falls to the last case and keeps the colours of its kind, so it is shown
        // openly, without lock or silhouette.
        var shown = state switch
        {
            CardDisplayState.Locked => AlbumCardLook.Locked,
            CardDisplayState.LevelLocked => AlbumCardLook.StageAhead,
            _ => kind,
        };
        // The title comes from the kind, since the locked looks have an empty one. Gold letters
        // need the kind's own look as well as the highest tier: a locked thing that costs 600 is
        // of tier 3, yet its letters aren't gold.
        ShowHead(kind.Title, shown, tier, isGolden: shown == kind && tier == AlbumCardLook.Tiers - 1);
        ShowName(GameUtils.ReplaceNewlinesWithSpaces(element.ButtonLabel), shown);
        (picture.Name, picture.Dye) = Picture(element);
        // Has to follow the setting of the dye, because a silhouette takes the dye away again.
        HidePicture(shown.Silhouette);
        cardLock.Active = shown.Silhouette is not null;
        getNow.Active = state == CardDisplayState.SpecialOffer;
        film.Active = !IAPManager.NoAds;
        // Next to the film mark the word stands 17 to the right; without ads the mark is gone and
        // the word moves to the middle.
        getText.Rect!.Position = new(film.Active ? 17 : 0, 1);
        newBadge.Active = element.IsNew && !isZoomed;
    }

    /// <summary>
    /// Gems have no element, hence the lowest tier and no gold. The lock, the tag and the badge are
    /// switched off because the card may have shown an element before.
    /// </summary>
    private void ShowGems(int amount)
    {
        ShowHead(AlbumCardLook.Gems.Title, AlbumCardLook.Gems, tier: 0, isGolden: false);
        ShowName(Economics.FormatCredit(amount), AlbumCardLook.Gems);
        (picture.Name, picture.Dye) = ("marks/credits", null);
        HidePicture(null);
        cardLock.Active = getNow.Active = newBadge.Active = false;
    }

    private void ShowHead(string title, AlbumCardLook shown, int tier, bool isGolden)
    {
        // The look has one paper for each tier, so the tier must lie between 0 and
        // AlbumCardLook.Tiers - 1.
        paper.Style = shown.Paper(tier);
        head.Text = title;
        head.Style = HeadLetters with { Color = isGolden ? Gold : Palette.Paper, Outline = shown.Shade };
    }

    private void ShowName(string text, AlbumCardLook shown)
    {
        name.Text = text;
        name.Style = NameLetters with { Color = shown.Ink };
    }

    private void HidePicture(SKColor? silhouette)
    {
        // Null brings back the plain style and the white tint, so that a card reused after a
        // locked one doesn't stay dark.
        picture.Style = silhouette is null ? PictureStyle.Sticker : PictureStyle.Silhouette;
        picture.Tint = silhouette ?? SKColors.White;
        if (silhouette is not null) picture.Dye = null;
    }

    /// <summary>Colours are shown in their bottles.</summary>
    private static (string?, SKColor?) Picture(CreateElement element) =>
        element is CreateElementColor colour ? (SlimeGallery.GetColorSprite(colour.ColorType).Container, colour.ButtonColor) : (element.ButtonImage, null);

    /// <summary>A card that has just been won stays away until the album has come to it, and is then slapped on.</summary>
    private void Welcome(bool isNow)
    {
        // Set both ways, since an earlier call may have hidden the card.
        look.IsShown = isNow;
        if (!isNow) return;
        Node.Play(Motions.SlapOn);
        appears.Play();
    }
}
