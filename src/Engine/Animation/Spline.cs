/*
 * Turns a share of the road's length into a position and direction, so that even steps in share
 * make nearly even steps along it. Measure samples the curves into a table of running lengths,
 * Locate searches it and returns a curve number plus parameter, and TryEvaluate hands both to
 * Bezier. The table is built when first needed and kept until Replace calls Touch.
 */
using System.Numerics;

namespace Engine;

/// <summary>A road of cubic curves through its knots. Places on it are told as a share of the whole length, 0 to 1.</summary>
public sealed class Spline
{
    private const int SamplesACurve = 32;

    private readonly List<SplineKnot> knots = [];
    /// <summary>
    /// Distance from the start to each sample, beginning with 0 and never falling, as the binary
    /// search requires. Knot k lies at entry k * SamplesACurve.
    /// </summary>
    private readonly List<float> lengths = [];
    private bool isMeasured;

    public Spline(params IEnumerable<SplineKnot> knots) => this.knots.AddRange(knots);

    /// <summary>Raised after knots have changed.</summary>
    public event Action? Changed;

    public float Length
    {
        get
        {
            Measure();
            return lengths.Count > 0 ? lengths[^1] : 0;
        }
    }

    public void Replace(IEnumerable<SplineKnot> newKnots)
    {
        // Copied before the list is cleared, since newKnots may be a lazy query over these same
        // knots.
        SplineKnot[] all = [.. newKnots];
        knots.Clear();
        knots.AddRange(all);
        Touch();
    }

    /// <summary>Position and direction of travel; false without any knots.</summary>
    public bool TryEvaluate(float share, out Vector3 position, out Vector3 tangent)
    {
        (position, tangent) = (Vector3.Zero, Vector3.UnitZ);
        if (knots.Count == 0) return false;
        if (knots.Count == 1)
        {
            position = knots[0].Position;
            return true;
        }
        float place = Locate(share);
        // At the end place is the last knot, which starts no curve. With 3 knots, place 2 becomes
        // curve 1 with parameter 1.
        int curve = Math.Min((int)place, knots.Count - 2);
        var (a, b) = (knots[curve], knots[curve + 1]);
        var (handle1, handle2) = (a.Position + a.TangentOut, b.Position + b.TangentIn);
        position = Bezier.Point(a.Position, handle1, handle2, b.Position, place - curve);
        tangent = Bezier.Tangent(a.Position, handle1, handle2, b.Position, place - curve);
        return true;
    }

    public Vector3 Position(float share)
    {
        TryEvaluate(share, out var position, out _);
        return position;
    }

    /// <summary>Number of the curve plus the share of that curve's own parameter.</summary>
    private float Locate(float share)
    {
        Measure();
        float wanted = Math.Clamp(share, 0, 1) * lengths[^1];
        int at = lengths.BinarySearch(wanted);
        // A miss returns the complement of the first larger entry, so wanted lies between at - 1
        // and at.
        if (at < 0) at = ~at;
        if (at == 0) return 0;
        if (at == lengths.Count) return knots.Count - 1;
        float step = lengths[at] - lengths[at - 1];
        // Interpolates between two samples: a hit on entry 48 gives 48 / 32 = 1.5, halfway through
        // the second curve's parameter. A step of 0 comes from samples that coincide and must not
        // be divided by.
        return (at - 1 + (step > 0 ? (wanted - lengths[at - 1]) / step : 0)) / SamplesACurve;
    }

    private void Measure()
    {
        if (isMeasured) return;
        isMeasured = true;
        lengths.Clear();
        if (knots.Count == 0) return;
        var last = knots[0].Position;
        lengths.Add(0);
        for (int i = 0; i + 1 < knots.Count; i++)
        {
            var (a, b) = (knots[i], knots[i + 1]);
            for (int sample = 1; sample <= SamplesACurve; sample++)
            {
                var next = Bezier.Point(a.Position, a.Position + a.TangentOut, b.Position + b.TangentIn, b.Position, sample / (float)SamplesACurve);
                // Straight chords stand for the arc, so Length comes out slightly short on bends.
                lengths.Add(lengths[^1] + (next - last).Length());
                last = next;
            }
        }
    }

    private void Touch()
    {
        // Cleared before the event, so that a handler asking for Length gets the new one.
        isMeasured = false;
        Changed?.Invoke();
    }
}
