using System.Numerics;

namespace Wubbix.Slime;

/// <summary>Where the pieces of one decoration go: evenly over the part of the body that is seen, but not in rows.</summary>
internal sealed class ScatterPlan
{
    // So near the middle of the view a piece always comes to lie.
    private const int MiddleReach = 3;
    private const float NearEnough = 1;

    // Columns at either end that no screen shows.
    private const int BesideScreen = 4;

    // So many places are tried for each piece, to keep clear of other decorations.
    private const int Tries = 4;

    // And so many anywhere, for a piece whose own part of the body is kept clear.
    private const int TriesElsewhere = 30;

    private readonly int[] vertices;
    private readonly int[] taken;
    private readonly Slimer slimer;
    private int free;
    private int next;

    public ScatterPlan(int count, Slimer slimer)
    {
        this.slimer = slimer;
        vertices = new int[count];
        taken = [.. slimer.Pieces.Select(static piece => piece.V)];
        free = count;
        if (count == 0) return;
        var part = VisiblePart(slimer);
        Spread(part);
        for (int i = 0; i < count; i++)
            if (IsKeptClear(vertices[i])) vertices[i] = PickElsewhere(part, vertices[i]);
    }

    /// <summary>Columns and rows of vertices, ends included.</summary>
    private readonly record struct Part(int XLo, int XHi, int YLo, int YHi);

    public int this[int index] => vertices[index];

    /// <summary>Takes a vertex that is close to a point, beginning the search after the last one.</summary>
    public int TakeNear(Vector3 point, Vector3[] positions)
    {
        int best = 0;
        float least = float.MaxValue;
        for (int i = 0; i < free; i++)
        {
            int candidate = (next + i) % free;
            var place = positions[vertices[candidate]];
            float distance = Vector2.Distance(new(place.X, place.Y), new(point.X, point.Y));
            if (distance >= least) continue;
            (best, least) = (candidate, distance);
            if (distance <= NearEnough) break;
        }
        int taken = vertices[best];
        vertices[best] = vertices[--free];
        next = best + 1;
        return taken;
    }

    private static Part VisiblePart(Slimer slimer)
    {
        var camera = slimer.MainCamera!;
        Vector2 from = ToViewport(camera, slimer.OrigPos[0]), to = ToViewport(camera, slimer.OrigPos[^1]);
        Vector2 lo = Vector2.Zero, hi = Vector2.One;
        if (slimer.Blocker?.Node.Find("DecoArea")?.Get<Shape>() is { } area)
            (lo, hi) = (ToViewport(camera, new(area.Bounds.Min, 0)), ToViewport(camera, new(area.Bounds.Max, 0)));
        int left = ToVertex(lo.X, from.X, to.X, Slimer.XMax, -2), right = ToVertex(hi.X, from.X, to.X, Slimer.XMax, 2);
        if (!slimer.FitDecoToScreen) (left, right) = (Math.Min(left, BesideScreen), Math.Max(right, Slimer.XMax - 1 - BesideScreen));
        return new(
            left, right,
            ToVertex(lo.Y, from.Y, to.Y, Slimer.YMax, -1), ToVertex(hi.Y, from.Y, to.Y, Slimer.YMax, 1));
    }

    private static Vector2 ToViewport(Camera camera, Vector3 place) => camera.ToScreen(place) / camera.PixelSize;

    private static int ToVertex(float place, float from, float to, int count, int margin) =>
        Math.Clamp((int)MathF.Round((place - from) * (count - 1) / (to - from) + margin), 1, count - 2);

    private void Spread(Part part)
    {
        int count = vertices.Length, width = part.XHi - part.XLo - 1, height = part.YHi - part.YLo - 1;
        int columns = Math.Max(1, (int)(width / MathF.Sqrt((float)width * height / count)));
        float dx = (width + 1f) / columns, dy = (height + 1f) / MathF.Ceiling((float)count / columns);
        float x = part.XLo, y = part.YLo;
        for (int i = 0; i < count; i++)
        {
            vertices[i] = PickClear(part, x, y, dx, dy);
            x += dx;
            if (x <= part.XHi + .01f - dx) continue;
            (x, y) = (part.XLo, y + dy);
            int left = count - 1 - i;
            // The last row spreads over the whole width.
            if (left >= 1 && left < columns) dx = (width + 1f) / left;
        }
    }

    private int PickClear(Part part, float x, float y, float dx, float dy)
    {
        int best = PickInCell(part, x, y, dx, dy);
        for (int i = 1; i < Tries && taken.Length > 0; i++)
        {
            int other = PickInCell(part, x, y, dx, dy);
            if (Room(other, taken) > Room(best, taken)) best = other;
        }
        return best;
    }

    /// <summary>The roomiest of some places that aren't kept clear.</summary>
    private int PickElsewhere(Part part, int fallback)
    {
        (int best, int most) = (fallback, -1);
        for (int i = 0; i < TriesElsewhere; i++)
        {
            int v = Slimer.Vi(Jitter(part.XLo, part.XHi - part.XLo + 1, part.XLo, part.XHi), Jitter(part.YLo, part.YHi - part.YLo + 1, part.YLo, part.YHi));
            if (IsKeptClear(v)) continue;
            int room = Math.Min(Room(v, taken), Room(v, vertices));
            if (room > most) (best, most) = (v, room);
        }
        return best;
    }

    private bool IsKeptClear(int v) => slimer.IsKeptClear?.Invoke(new(slimer.OrigPos[v].X, slimer.OrigPos[v].Y)) ?? false;

    /// <summary>Squared distance to the nearest of other pieces.</summary>
    private static int Room(int v, int[] others)
    {
        int least = int.MaxValue;
        foreach (int other in others)
        {
            int dx = v % Slimer.XMax - other % Slimer.XMax, dy = v / Slimer.XMax - other / Slimer.XMax;
            least = Math.Min(least, dx * dx + dy * dy);
        }
        return least;
    }

    private static int PickInCell(Part part, float x, float y, float dx, float dy)
    {
        int middleX = (part.XHi + part.XLo) / 2, middleY = (part.YHi + part.YLo) / 2;
        if (x < middleX && middleX <= x + dx && y < middleY && middleY <= y + dy)
        {
            (x, y) = (MathF.Max(x, middleX - MiddleReach), MathF.Max(y, middleY - MiddleReach));
            (dx, dy) = (MathF.Min(dx, 2 * MiddleReach), MathF.Min(dy, 2 * MiddleReach));
        }
        return Slimer.Vi(Jitter(x, dx, part.XLo, part.XHi), Jitter(y, dy, part.YLo, part.YHi));
    }

    private static int Jitter(float from, float range, int lowest, int highest) =>
        Math.Clamp((int)MathF.Round(from + MathF.Max(range - 1, 0) * Stage.Current.Random.NextSingle()), lowest, highest);
}
