using SkiaSharp;

namespace Engine;

/// <summary>A picture in its node's rectangle.</summary>
public sealed class Image : Component, IPrinted
{
    private string? name;
    private Picture? picture, dyed;
    private SKPath? slice;
    private (float, SKRect) sliceOf;

    public Image(string? name = null) => this.name = name;

    /// <summary>Path in the art folder without ending; none shows nothing.</summary>
    public string? Name
    {
        get => name;
        set
        {
            if (name == value) return;
            name = value;
            (picture, dyed) = (null, null);
        }
    }

    /// <summary>Colours the part of the picture that the art folder keeps apart as NAME-dye.</summary>
    public SKColor? Dye { get; set; }

    public PictureStyle Style { get; set; } = PictureStyle.Sticker;
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>0 keeps the colours, 1 takes them all.</summary>
    public float Grey { get; set; }

    /// <summary>Fill the rectangle even if that distorts the picture.</summary>
    public bool Stretches { get; set; }

    /// <summary>Fill the rectangle and keep the shape: what is too much sticks out. For backgrounds.</summary>
    public bool Covers { get; set; }

    /// <summary>How much of the picture is seen, 0..1.</summary>
    public float Amount { get; set; } = 1;

    public ImageFill Fill { get; set; } = ImageFill.FromLeft;

    /// <summary>Repeat the picture over the rectangle, this many times its own size; 0 shows it once.</summary>
    public float TileScale { get; set; }

    /// <summary>Draws the pictures and papers of a node and all below ahead, hidden ones too, so that they are there when they are shown.</summary>
    /// <param name="zoom">How much larger it will stand than now.</param>
    public static void PrepareBelow(Node node, float zoom = 1) => _ = Stage.Current.Renderer.Ahead.Make(node, zoom);

    /// <summary>Draws pictures ahead that will be shown in this place.</summary>
    public void Prepare(params string[] names)
    {
        if (Node.Rect is not { } rect || Node.GetInParents<Canvas>() is not { } canvas) return;
        float pixels = MathF.Max(rect.Width, rect.Height) * Node.WorldScale.Y / (canvas.UnitsPerPixel * canvas.Node.Scale);
        _ = Stage.Pictures.Prepare(names, pixels, Style);
    }

    public void Draw(Painter painter)
    {
        if (name == null || Amount <= 0) return;
        picture ??= Stage.Pictures[name];
        var look = new PictureLook(Style) { Tint = Tint, Grey = Grey };
        var place = Stretches || TileScale > 0 ? painter.Area
            : Covers ? painter.Area.AspectFill(picture.Size)
            : Painter.Keep(picture.Size, painter.Area);
        if (Amount >= 1 && TileScale <= 0)
        {
            DrawOnce(painter, picture, place, look);
            return;
        }
        if (Amount < 1) ClipToAmount(painter, place);
        if (TileScale > 0) DrawTiles(painter, picture, place, look);
        else DrawOnce(painter, picture, place, look);
        if (Amount < 1) painter.Unclip();
    }

    private void DrawOnce(Painter painter, Picture whole, SKRect place, PictureLook look)
    {
        painter.Draw(whole, place, look);
        if (Dye is not { } dye) return;
        dyed ??= Stage.Pictures[name + "-dye"];
        painter.Draw(dyed, place, look with { Style = PictureStyle.Plain, Tint = dye.WithAlpha(Tint.Alpha) });
    }

    private void DrawTiles(Painter painter, Picture tile, SKRect place, PictureLook look)
    {
        painter.Clip(place);
        float width = tile.Size.Width * TileScale, height = tile.Size.Height * TileScale;
        for (float y = place.Top; y < place.Bottom; y += height)
            for (float x = place.Left; x < place.Right; x += width)
                painter.Draw(tile, SKRect.Create(x, y, width, height), look);
        painter.Unclip();
    }

    private void ClipToAmount(Painter painter, SKRect place)
    {
        // The cut edge and the shadow stick out of the place.
        float margin = Style == PictureStyle.Plain ? 0 : Math.Max(place.Width, place.Height) * .2f;
        var seen = SKRect.Inflate(place, margin, margin);
        switch (Fill)
        {
            case ImageFill.FromLeft: seen.Right = place.Left + place.Width * Amount; break;
            case ImageFill.FromRight: seen.Left = place.Right - place.Width * Amount; break;
            case ImageFill.FromBottom: seen.Top = place.Bottom - place.Height * Amount; break;
            case ImageFill.FromTop: seen.Bottom = place.Top + place.Height * Amount; break;
            case ImageFill.Round: ClipToSlice(painter.Canvas, seen); return;
        }
        painter.Clip(seen);
    }

    private void ClipToSlice(SKCanvas canvas, SKRect place)
    {
        if (slice == null || sliceOf != (Amount, place))
        {
            slice?.Dispose();
            slice = Slice(place);
            sliceOf = (Amount, place);
        }
        canvas.Save();
        canvas.ClipPath(slice, SKClipOperation.Intersect, true);
    }

    private SKPath Slice(SKRect place)
    {
        float radius = place.Width + place.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(place.MidX, place.MidY);
        builder.ArcTo(new SKRect(place.MidX - radius, place.MidY - radius, place.MidX + radius, place.MidY + radius), -90, 360 * Amount, false);
        builder.Close();
        return builder.Detach();
    }
}
