/*
 * Keeps the hollows oldest first: PressDent adds or moves them as fingers are felt, and
 * SettleDents feeds each the sheet's depth and drops faded ones. Places are kept in resting
 * coordinates, so a hollow stays with its piece of sheet while that is dragged.
 */
using System.Numerics;

namespace Wubbix.Slime;

/// <summary>Where fingers have pressed hollows, which gleam.</summary>
public partial class Slimer
{
    private const int MostDents = 8;
    private const float DentPerFinger = .9f;
    private const float Gone = .01f;

    private readonly List<SlimeDent> dents = [];

    private void PressDent(Finger finger, Vector3 point, int side)
    {
        var place = PlaceAtRest(point);
        // A held finger moves its newest dent; a new press, or a finger whose dent was dropped,
        // starts another.
        if (!finger.IsDown && dents.FindLast(dent => dent.Finger == finger.Index) is { } held)
        {
            held.Follow(place, side);
            return;
        }
        if (dents.Count == MostDents) dents.RemoveAt(0);
        dents.Add(new SlimeDent(finger.Index, place, side, DentPerFinger * FingerRadius));
    }

    private void SettleDents()
    {
        // Backwards, so that a removal skips none.
        for (int i = dents.Count - 1; i >= 0; i--)
        {
            dents[i].Settle(DepthOf(dents[i]) * (isMirrored ? sides.At(dents[i].Side, dents[i].Place.X) : 1));
            if (!IsFingerTouching && dents[i].Strength < Gone) dents.RemoveAt(i);
        }
    }

    private float DepthOf(SlimeDent dent)
    {
        // A radius of .9 gives 1.35 / 10 * 40 = 5.4, so neighbours 6 vertices away are compared.
        int reach = (int)MathF.Ceiling(1.5f * dent.Radius / XSize * (XMax - 1));
        int x = ToColumn(dent.Place.X), y = ToColumn(dent.Place.Y);
        return NewPos[Vi(x, y)].Z - (DepthAt(x - reach, y) + DepthAt(x + reach, y) + DepthAt(x, y - reach) + DepthAt(x, y + reach)) / 4;
    }

    private float DepthAt(int x, int y) => NewPos[Vi(Math.Clamp(x, 0, XMax - 1), Math.Clamp(y, 0, YMax - 1))].Z;

    private static int ToColumn(float place) => Math.Clamp((int)MathF.Round((place / XSize + .5f) * (XMax - 1)), 0, XMax - 1);

    /// <summary>Where the part of the sheet that is now at a point lies when nobody touches it.</summary>
    private Vector2 PlaceAtRest(Vector3 point)
    {
        int nearest = 0;
        for (int v = 1; v < VertexCount; v++)
            if (FlatDistanceSquared(NewPos[v], point) < FlatDistanceSquared(NewPos[nearest], point)) nearest = v;
        // Undoes the nearest vertex's shift: at 2 with rest 1.5, a point at 2.1 gives 1.6.
        return new(
            OrigPos[nearest].X + point.X - NewPos[nearest].X,
            OrigPos[nearest].Y + point.Y - NewPos[nearest].Y);
    }
}
