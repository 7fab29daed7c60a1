/*
 * Fills one place on a shelf with a slime and lets the player open, like, gift or delete it. The
 * nodes are built once and used again: CopyParams puts another slime in, and Show switches each
 * part on or off for it. A slime that was just made takes a longer path: it stays hidden while
 * Update counts frames down, then Highlight plays its arrival, and a delayed EndHighlight brings
 * back the usual look. The buttons act on whatever slime is in elem at that moment.
 */
using SkiaSharp;
using Wubbix.Slime;

namespace Wubbix.Gallery;

/// <summary>One slime on a shelf: its jar, its name with the heart, and the cross that throws it away.</summary>
public sealed class GallerySlimeItem : Component, IUpdated
{
    /// <summary>Frames that a slime which has just been made stays hidden, so that the player sees it arrive.</summary>
    private const int HighlightDelay = 15;

    /// <summary>Seconds.</summary>
    private const float HighlightTime = 4;

    private const float LabelHeight = 31, HeartHeight = 27, LongestName = 190;

    private static readonly PaperStyle Tag = new(static sheet =>
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Cream, Palette.Sand) { Edge = 4, Thickness = 3.4f }));

    private static readonly PaperStyle Cross = new(static sheet =>
    {
        sheet.Cut(Sheet.Round(sheet.Width, sheet.Height, sheet.Height / 2), new Cut(Palette.Cream, Palette.Sand) { Edge = 3.5f, Thickness = 3 });
        sheet.Line("M-4.5 -5.5L4.5 3.5M4.5 -5.5L-4.5 3.5", Palette.Plum, 4);
    });

    /// <summary>
    /// A star of 18 points from 36 corners, one every 10 degrees. Odd corners reach the sheet's
    /// edge and even ones stop at .84 of it. On the 252 x 144 rays, corner 0 is at 105.8 0.0 and
    /// corner 1 at 124.1 12.5.
    /// </summary>
    private static readonly PaperStyle Burst = new(static sheet =>
    {
        const int Points = 18;
        const float Notch = .84f;
        var corners = Enumerable.Range(0, 2 * Points).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / Points);
            float reach = i % 2 == 1 ? 1 : Notch;
            return FormattableString.Invariant($"{sheet.Width / 2 * reach * cos:0.0} {sheet.Height / 2 * reach * sin:0.0}");
        });
        sheet.Fill("M" + string.Join('L', corners) + "Z", new SKColor(0xFFFFD774));
    });

    /// <summary>
    /// Grows from nothing in .26 seconds, then sways between -3 and 3 degrees. The loop restarts at
    /// .26, so that the growing isn't repeated.
    /// </summary>
    private static readonly Clip RaysGrow = new Clip().Scale(0, 0).Scale(.26f, 1, EaseFunc.BackEaseOut).Turn(0, -3).Turn(1, 3, EaseFunc.SineEaseInOut).Turn(2, -3, EaseFunc.SineEaseInOut).Loop(.26f);

    private readonly JarView slimeImage = new();
    private readonly Label text = new(new TextStyle(13) { Weight = 142, ColorSpans = false, SmallestSize = 7 });
    private readonly Image likeButtonImage = new("marks/heart-empty");
    private readonly Node main, label, labelText, heart, deleteBtn, giftBtn, giftIndicator, rays, star;
    private SlimeUIElement elem;
    private int highlightDelay;

    private GallerySlimeItem()
    {
        rays = new Node("Rays", Rect.Bottom(252, 144).PivotAt(.5f, .5f).Shift(0, 56)) { new Paper(Burst) }.Hidden();
        main = new("Jar", Rect.Bottom(JarView.Width, JarView.Height).PivotAt(.5f, .5f).Shift(0, JarView.Height / 2)) { slimeImage, new Button(OnSelect), new ButtonSound() };
        giftIndicator = new("GiftIndicator", Rect.Bottom(70, 70).PivotAt(.5f, .5f).Shift(0, 128)) { new Image("accessories/bow") };
        deleteBtn = new("DeleteBtn", Rect.Bottom(28, 28).PivotAt(.5f, .5f).Shift(88, 112)) { new Paper(Cross), new Button(OnDelete) { Margin = 14 }, new ButtonSound() };
        giftBtn = new("GiftBtn", Rect.Bottom(46, 46).PivotAt(.5f, .5f).Shift(-84, 112)) { new Image("prizes/gift"), new Button(OnGift) { Margin = 8 }, new ButtonSound() };
        star = new Node("Star", Rect.Bottom(50, 50).PivotAt(.5f, .5f).Shift(-82, 116)) { new Image("marks/star") }.Hidden();
        star.Angle = 12;
        heart = new("Heart", Rect.Left(30, 30).PivotAt(.5f, .5f)) { likeButtonImage };
        labelText = new("Text", Rect.Fill()) { text };
        label = new("Label", Rect.Bottom(100, LabelHeight).PivotAt(.5f, .5f).Shift(0, -11)) { new Paper(Tag), new Button(OnToggleLike) { Margin = 12 }, labelText, heart };
    }

    /// <param name="x">From the middle of the shelf.</param>
    public static GallerySlimeItem Build(float x)
    {
        // The constructor only makes the separate nodes. They get a common parent here, which
        // places them on the board, x away from the shelf's middle.
        var item = new GallerySlimeItem();
        _ = new Node("GallerySlimeItem", Rect.Bottom(212, 144).Shift(x, GallerySlimeRow.BoardHeight))
        {
            item, item.rays, item.main, item.giftIndicator, item.deleteBtn, item.giftBtn, item.star, item.label,
        };
        return item;
    }

    /// <summary>
    /// Must run before any button or Show is used, as these read elem. It may be called again and
    /// again with other slimes, so it resets all that the last one left behind.
    /// </summary>
    public void CopyParams(SlimeUIElement element)
    {
        elem = element;
        // A delayed EndHighlight of the former slime would otherwise change the look of the new
        // one.
        StopRoutines();
        Node.Active = true;
        slimeImage.Slime = element.Name;
        rays.Active = star.Active = false;
        // The empty Uuid is ruled out because NewlyCreatedSlimeID is "" when nothing is new:
        // without the check, every slime lacking a Uuid would match.
        bool isJustMade = FirebaseHelper.GetInt("DIYDisplayMode", 1) >= 1 && element.Uuid.Length > 0 && element.Uuid == Slimer.NewlyCreatedSlimeID;
        // Used up here, so that the arrival plays once and not each time the slime scrolls back
        // into view.
        if (isJustMade) Slimer.NewlyCreatedSlimeID = "";
        // Zero also ends a countdown that was still running for the former slime.
        highlightDelay = isJustMade ? HighlightDelay : 0;
        Show(!isJustMade);
    }

    public void Hide() => Node.Active = false;

    public void OnSelect() => SlimeGallery.Instance!.OnSelect(elem);

    public void OnDelete() => SlimeGallery.Instance!.AskToDelete(elem);

    /// <summary>Wraps the slime for a friend.</summary>
    public void OnGift() => GiftCreator.Instance!.Init(elem);

    /// <summary>
    /// The whole name tag is the button, and it can be there for the name alone, so a tap must do
    /// nothing while likes are off.
    /// </summary>
    public void OnToggleLike()
    {
        if (!SlimeGalleryBasic.IsLikeEnabled) return;
        elem.IsLiked = !elem.IsLiked;
        ShowHeart();
        heart.Play(Motions.Hop);
    }

    public void Update()
    {
        // From 15, the fifteenth update reaches 0 and starts the highlight. At 0 the first test
        // fails, so it runs once.
        if (highlightDelay > 0 && --highlightDelay == 0) Highlight();
    }

    private void Highlight()
    {
        Show(true);
        main.Play(Motions.SlapOn);
        rays.Active = star.Active = true;
        // Comes after Show, which may have switched the gift button on; the star stands in nearly
        // the same spot.
        giftBtn.Active = false;
        rays.Play(RaysGrow);
        star.Play(Motions.SlapOnAfter(.3f));
        AudioManager.Instance.Play("NewSlime");
        GameUtils.DelayedActionInvoke(this, EndHighlight, HighlightTime);
    }

    /// <summary>The star makes room for the button that it covers.</summary>
    private void EndHighlight()
    {
        rays.Active = star.Active = false;
        // Works out anew whether this slime has a gift button, since Highlight had switched it off
        // regardless.
        Show(true);
        giftBtn.Play(Motions.SlapOn);
    }

    /// <summary>
    /// With false everything that belongs to the slime is hidden, whatever its kind. With true each
    /// part still depends on the slime, so callers needn't know these rules.
    /// </summary>
    private void Show(bool isShown)
    {
        main.Active = isShown;
        deleteBtn.Active = isShown && elem.IsDeleteable;
        giftBtn.Active = isShown && !elem.IsQuest && GiftCreator.IsGiftAvailable(elem);
        giftIndicator.Active = isShown && !elem.IsLocal;
        label.Active = isShown && (SlimeGalleryBasic.IsLikeEnabled || elem.LocalizedLabel.Length > 0);
        // The layout is only worked out for a tag that is seen; it is measured again whenever the
        // tag comes back.
        if (label.Active) ShowLabel();
    }

    // ---- the name

    /// <summary>As wide as the name and the heart need.</summary>
    private void ShowLabel()
    {
        // Either may be missing, but not both, as Show hides the tag then. Without a name the
        // heart stands alone in the middle of a smaller tag.
        bool isLikeEnabled = SlimeGalleryBasic.IsLikeEnabled, hasName = elem.LocalizedLabel.Length > 0;
        text.Text = elem.LocalizedLabel;
        heart.Active = isLikeEnabled;
        float heartWidth = isLikeEnabled ? hasName ? 20 : 21 : 0;
        // With room for the longest name, letters have their full size.
        label.Rect!.SizeDelta = new(2 * LongestName, LabelHeight);
        // Whole steps, so that many names share one piece of paper.
        float nameWidth = hasName ? MathF.Min(MathF.Ceiling(text.Arranged().Ink.Width / 6) * 6, LongestName) : 0;
        // An ink width of 83 is rounded up to 84, which with a heart gives 32 + 20 + 84 = 136. A
        // heart alone gives 32 + 21 = 53. A name of 187 would round to 192 and is held at 190.
        label.Rect.SizeDelta = new(32 + heartWidth + nameWidth, hasName ? LabelHeight : HeartHeight);
        // The text starts right of the heart: at 36 with one, at 16 without. For the 136 wide tag
        // this leaves 136 - 36 - 14 = 86, enough for the 84 of the name.
        labelText.Rect!.OffsetMin = new(hasName ? 16 + heartWidth : 0, 3);
        labelText.Rect.OffsetMax = new(-14, 0);
        heart.Rect!.Position = new(hasName ? 21 : label.Rect.SizeDelta.X / 2, 1);
        ShowHeart();
    }

    private void ShowHeart() => likeButtonImage.Name = elem.IsLiked ? "marks/heart" : "marks/heart-empty";
}
