using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Most of what a frame shows looked the same in the last one. Such pieces are kept on the window's backdrop, all together, unless something
/// that moves lies beneath them; only the others are drawn in every frame.
/// </summary>
internal sealed class RestingPieces
{
    /// <summary>For so many frames a piece has to rest before it is worth keeping.</summary>
    private const int FramesOfRest = 10;

    /// <summary>What is large costs more to draw in the meantime, and stays until it has changed in so many frames on end.</summary>
    private const int FramesOfLargeRest = 2, FramesOfLargeMovement = 3;

    /// <summary>Pieces that come to rest one after the other are kept together.</summary>
    private const int FramesBetweenChoices = 3;

    private readonly List<Piece> pieces = [];
    private readonly List<SKRect> moving = [];
    private int next, keptCount, framesSinceChoice;
    private bool isOutdated;
    private float large;

    private struct Piece
    {
        public PieceLook Look;
        public int Rested, RestedBefore, Moved;
        public bool IsKept;
    }

    /// <summary>They aren't on the backdrop yet as they look now.</summary>
    public bool IsNew { get; private set; }

    public bool IsAnyKept => keptCount > 0;

    /// <summary>Never for a piece that has come since the frame was looked at.</summary>
    public bool IsKept(int index) => index < pieces.Count && pieces[index].IsKept;

    /// <summary>To be called once a frame, before it looks at the first piece.</summary>
    public void Begin(SKSizeI screen) => (next, isOutdated, large) = (0, false, screen.Width * screen.Height / 2f);

    /// <summary>From the back to the front.</summary>
    public void See(PieceLook look)
    {
        if (next == pieces.Count) pieces.Add(default);
        ref var piece = ref CollectionsMarshal.AsSpan(pieces)[next++];
        if (look.Number is not null && look == piece.Look)
        {
            piece.Rested++;
            piece.Moved = 0;
            return;
        }
        isOutdated |= piece.IsKept;
        (piece.Look, piece.RestedBefore, piece.Rested) = (look, piece.Rested, 0);
        piece.Moved++;
    }

    public void End()
    {
        for (int i = next; i < pieces.Count; i++) isOutdated |= pieces[i].IsKept;
        pieces.RemoveRange(next, pieces.Count - next);
        bool mustChoose = isOutdated || HidesMoving();
        IsNew = (mustChoose || ++framesSinceChoice >= FramesBetweenChoices) && (Choose() || mustChoose);
    }

    /// <summary>Something has moved beneath a piece that is kept.</summary>
    private bool HidesMoving()
    {
        moving.Clear();
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
            if (!piece.IsKept) moving.Add(piece.Look.Reach);
            else if (CoversMoving(piece.Look.Reach)) return true;
        return false;
    }

    /// <returns>Whether others are kept now than before.</returns>
    private bool Choose()
    {
        bool areOthers = false;
        moving.Clear();
        (keptCount, framesSinceChoice) = (0, 0);
        foreach (ref var piece in CollectionsMarshal.AsSpan(pieces))
        {
            bool isKept = Rests(piece) && !CoversMoving(piece.Look.Reach);
            areOthers |= isKept != piece.IsKept;
            piece.IsKept = isKept;
            if (isKept) keptCount++;
            else moving.Add(piece.Look.Reach);
        }
        return areOthers;
    }

    private bool Rests(in Piece piece)
    {
        var reach = piece.Look.Reach;
        if (piece.Look.Number is null) return false;
        return reach.Width * reach.Height > large
            ? piece.Rested >= FramesOfLargeRest || piece.IsKept && piece.Moved < FramesOfLargeMovement
            // What has just changed is going to rest for as long as it did before.
            : Math.Max(piece.Rested, piece.RestedBefore) >= FramesOfRest;
    }

    private bool CoversMoving(SKRect reach)
    {
        foreach (ref readonly var area in CollectionsMarshal.AsSpan(moving))
            if (area.IntersectsWith(reach)) return true;
        return false;
    }
}
