using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>
/// Pours or sprinkles something into the slime: its vessel hangs above the finger and tips over. What falls out lies on the slime,
/// moves with it and melts in.
/// </summary>
internal sealed class Pour(Slimer slimer, PourRecipe recipe) : Component, IUpdated, ITelling
{
    private const float VesselSize = 180 * Kitchen.Pixel;
    private const float TipSeconds = .2f, DrySeconds = .15f;

    // The vessel keeps below the pet's eyes.
    private const float HighestVessel = 4.1f;

    // Where it waits for a finger, and how it floats there.
    private static readonly Vector2 Waiting = new(1.3f, 1.5f);
    private const float Bob = .09f, BobRate = 2.6f;

    private readonly Residue residue = Residue.Of(slimer, recipe);
    private readonly JellyThread stream = new();
    private Vector2 landing;
    private float tip, flow;
    private bool isShown;

    /// <summary>Where it falls, slime-local.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>Something comes out.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>Of what has no colour of its own.</summary>
    public SKColor? Colour { get; set; }

    /// <summary>How much faster than usual it melts into the slime.</summary>
    public float Haste { get; set; } = 1;

    /// <summary>The vessel is there, or has gone; what has fallen out stays and melts.</summary>
    public bool IsShown
    {
        get => isShown;
        set
        {
            if (isShown == value) return;
            isShown = value;
            if (flow > 0) slimer.AudioPour.Stop();
            (tip, flow, IsEmitting) = (0, 0, false);
            if (value) Place = Vector2.Zero;
        }
    }

    public void Play(Vector2 at) => (Place, IsEmitting) = (at, true);
    public void MoveTo(Vector2 at) => Place = at;
    public void Stop() => IsEmitting = false;
    public void Clear() => residue.Clear();

    public void Update()
    {
        float seconds = Clock.Delta;
        tip = Math.Clamp(tip + (IsEmitting ? seconds / TipSeconds : -seconds / TipSeconds), 0, 1);
        flow = Math.Clamp(flow + (IsEmitting && tip == 1 ? seconds / DrySeconds : -seconds / DrySeconds), 0, 1);
        residue.Melt(seconds * Haste);
        landing = Place;
        if (flow > 0) residue.Lay(landing, Spout, Colour, seconds);
        Sound();
    }

    public void Tell(Painter painter)
    {
        if (isShown || !residue.IsGone) painter.TellOfMovement();
    }

    public void Draw(Painter painter)
    {
        painter.Canvas.Save();
        slimer.ClipToBowl(painter.Canvas);
        residue.Draw(painter);
        painter.Canvas.Restore();
        if (!isShown) return;
        if (flow > 0 && recipe.Width > 0) DrawStream(painter.Canvas);
        DrawVessel(painter);
    }

    protected override void OnDisable() => slimer.AudioPour.Stop();

    private Vector2 Vessel
    {
        get
        {
            var pouring = Place - recipe.SpoutPlace / 100 * VesselSize + new Vector2(0, 1.75f);
            pouring.Y = MathF.Min(pouring.Y, HighestVessel);
            var waiting = Waiting + new Vector2(0, Bob * (float)Math.Sin(Clock.Time * BobRate));
            return Vector2.Lerp(waiting, pouring, Ease.Soft.At(tip));
        }
    }

    private Vector2 Spout => Vessel + recipe.SpoutPlace / 100 * VesselSize;

    /// <summary>It leaves the spout a little sideways, and is thinnest in the middle.</summary>
    private void DrawStream(SKCanvas canvas)
    {
        const int Steps = 14;
        var (from, to) = (Spout, landing);
        var bend = new Vector2(from.X - .1f, to.Y + .6f * (from.Y - to.Y));
        stream.Clear();
        stream.Colours = recipe.ThreadColours;
        for (int i = 0; i <= Steps; i++)
        {
            float t = (float)i / Steps;
            var at = Vector2.Lerp(Vector2.Lerp(from, bend, t), Vector2.Lerp(bend, to, t), t);
            stream.Add(at, recipe.Width * flow * (1 - .35f * MathF.Sin(t * MathF.PI)), 1, i == 0);
        }
        stream.Draw(canvas);
    }

    /// <summary>Two drawings, since the light stays above left however the vessel is turned.</summary>
    private void DrawVessel(Painter painter)
    {
        var at = Vessel;
        bool isTipped = tip > .5f;
        string picture = isTipped ? recipe.Vessel + "-pouring" : recipe.Vessel;
        painter.Canvas.Save();
        painter.Canvas.Translate(at.X, -at.Y);
        painter.Canvas.RotateDegrees(-recipe.Tip * (isTipped ? tip - 1 : tip));
        var place = SKRect.Create(-VesselSize / 2, -VesselSize / 2, VesselSize, VesselSize);
        painter.Draw(Stage.Pictures[picture], place, new PictureLook(PictureStyle.Sticker));
        if (Colour is { } dye) painter.Draw(Stage.Pictures[picture + "-dye"], place, new PictureLook(PictureStyle.Plain) { Tint = dye });
        painter.Canvas.Restore();
    }

    private void Sound()
    {
        if (recipe.Width <= 0) return;
        var sound = slimer.AudioPour;
        if (flow > 0 && !sound.IsPlaying) sound.Play();
        if (flow == 0 && isShown && sound.IsPlaying) sound.Stop();
    }
}
