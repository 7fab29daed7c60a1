namespace Wubbix.Ui;

/// <summary>What one popup's frame is like, measured on the drawing board.</summary>
/// <param name="Title">On the ribbon. Without one there is no ribbon.</param>
/// <param name="Top">Where the sheet begins: the middle of the ribbon.</param>
/// <param name="Height">Of the sheet.</param>
public sealed record PopupLook(string Title, float Top, float Height) : PeekingLook
{
    public float Width { get; init; } = 508;
    public float RibbonWidth { get; init; } = 350;

    /// <summary>A popup holds everything else back; what only looks like one doesn't.</summary>
    public bool IsModal { get; init; } = true;

    /// <summary>Nobody has asked for it just now: it takes taps only once it can be read.</summary>
    public bool ComesByItself { get; init; }

    /// <summary>The pet looks over the sheet, unless it is busy elsewhere.</summary>
    public bool HasPet { get; init; } = true;

    /// <summary>Rays of light turn behind the pet.</summary>
    public bool IsFestive { get; init; }

    /// <summary>A place on the board for a piece, counted down from the top of the sheet.</summary>
    public Rect At(float x, float down, float width, float height) => Rect.OnBoard(x, Top + down, width, height);
}
