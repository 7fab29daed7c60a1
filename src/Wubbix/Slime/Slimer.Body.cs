using System.Numerics;

namespace Wubbix.Slime;

/// <summary>The body: a pinned sheet of vertices joined by distances, springing back in depth.</summary>
public partial class Slimer
{
    public const int XMax = 41;
    public const int YMax = 41;
    public const float XSize = 10;
    public const float YSize = 10;
    public const int XMid = XMax / 2;
    public const int YMid = YMax / 2;

    private const int VertexCount = XMax * YMax;
    private const float MaxDepth = 6;

    // A vertex this far from the sheet's middle has run away for good.
    private const float RunawayDistance = 10 * XSize;

    // Seconds after the last touch until the body is led back to its shape, and until that has its full strength.
    private const float RestBegins = .4f, RestSwells = 1;
    private const float RestPerFrame = .07f;

    // Share of the way in one frame.
    private const float Unfolding = .5f;

    private static readonly (int X, int Y, float Strength)[] ConstraintTargets =
        [(1, 0, 1), (0, 1, 1), (1, 1, 1), (2, 0, .7f), (0, 2, .7f), (2, 2, .7f)];

    // The relaxation runs from the centre outward.
    private static readonly int[] ColumnsFromCentre = FromCentre(XMid, XMax);
    private static readonly int[] RowsFromCentre = FromCentre(YMid, YMax);

    public float VelocityDecay = .01f;
    public float StretchFactor = .49f;
    public float TightnessFactor = 1;
    public float PhysicsSpeed = 1;
    public bool ApplyInitialForces;

    /// <summary>The resting shape; its depth is what every vertex springs back to.</summary>
    public Vector3[] OrigPos = [];

    /// <summary>The current shape between frames, and the target of the pass that runs.</summary>
    public Vector3[] NewPos = [];

    public VectorData[] VecData = [];

    private Vector3[] newPos1 = [];
    private Vector3[] newPos2 = [];
    private Vector3[] prevPos = [];
    private float currentPhysicsSpeed = 1;
    private bool isRunawayLogged;
    private float untouched;

    public static int Vi(int x, int y) => x + y * XMax;

    private static int[] FromCentre(int middle, int count) =>
        [.. Enumerable.Range(0, middle + 1).Reverse(), .. Enumerable.Range(middle + 1, count - middle - 1)];

    internal void BuildBody()
    {
        OrigPos = new Vector3[VertexCount];
        VecData = new VectorData[VertexCount];
        for (int y = 0; y < YMax; y++)
        for (int x = 0; x < XMax; x++)
            OrigPos[Vi(x, y)] = PlaceOnDome(x, y);

        for (int y = 0; y < YMax; y++)
        for (int x = 0; x < XMax; x++)
            VecData[Vi(x, y)] = new VectorData
            {
                IsPermanentlyFixed = x == 0 || y == 0 || x == XMax - 1 || y == YMax - 1,
                Constraints = ConstraintsOf(x, y),
            };

        // The ripple comes after the distances are measured, so the sheet is never quite at ease.
        for (int y = 0; y < YMax; y++)
        for (int x = 0; x < XMax; x++)
            OrigPos[Vi(x, y)].Z += MathF.Sin((x + y) / 10f) * .2f;

        dents.Clear();
        newPos1 = [.. OrigPos];
        newPos2 = [.. OrigPos];
        NewPos = newPos1;
        prevPos = newPos2;
    }

    private static Vector3 PlaceOnDome(int x, int y)
    {
        float radius = .6f * XMax;
        float height = MathF.Sqrt(MathF.Max(0, radius * radius - (x - XMid) * (x - XMid) - (y - YMid) * (y - YMid)));
        return new Vector3(
            x / (XMax - 1f) * XSize - XSize / 2,
            y / (YMax - 1f) * YSize - YSize / 2,
            XSize * (height / XMax) * -.01f);
    }

    private Constraint[] ConstraintsOf(int x, int y)
    {
        var constraints = new List<Constraint>(ConstraintTargets.Length);
        foreach (var (dx, dy, strength) in ConstraintTargets)
        {
            if (x + dx >= XMax || y + dy >= YMax)
                continue;
            int other = Vi(x + dx, y + dy);
            constraints.Add(new Constraint
            {
                I = other,
                RestDistance = Vector3.Distance(OrigPos[Vi(x, y)], OrigPos[other]),
                Strength = strength,
                IsActive = true,
            });
        }
        return [.. constraints];
    }

    public void MakeRandomForce(float force)
    {
        for (int i = 0; i < 60; i++)
        {
            float kick = Draw(-force, force);
            int column = Stage.Random.Next(3, XMax - 3);
            int row = Stage.Random.Next(3, YMax - 3);
            for (int dy = -1; dy <= 1; dy++)
            for (int dx = -1; dx <= 1; dx++)
                VecData[Vi(column + dx, row + dy)].Velocity.Z += kick / (1 + MathF.Sqrt(dx * dx + dy * dy));
        }
    }

    private float Draw(float from, float to) => from + (to - from) * Stage.Random.NextSingle();

    /// <summary>Sets a round patch of the body in motion; its middle the most.</summary>
    /// <param name="way">that the middle goes in the next frame</param>
    public void Push(Vector2 middle, float radius, Vector3 way)
    {
        for (int v = 0; v < VertexCount; v++)
        {
            var position = NewPos[v];
            float share = 1 - Vector2.DistanceSquared(middle, new(position.X, position.Y)) / (radius * radius);
            if (share > 0) VecData[v].Velocity += share * share * way;
        }
    }

    public void StopSlimeMovement()
    {
        for (int v = 0; v < VertexCount; v++)
        {
            VecData[v].Velocity = Vector3.Zero;
            NewPos[v].Z = 0;
        }
    }

    /// <summary>For a slider.</summary>
    public void OnSquishChange(float v) => PhysicsSpeed = v;

    internal void ReleaseVertices()
    {
        foreach (ref var vertex in VecData.AsSpan())
            if (!vertex.IsBubble)
                vertex.IsCurrentlyFixed = vertex.IsPermanentlyFixed;
    }

    /// <summary>What the body does by itself in one frame, after the fingers.</summary>
    internal void MoveBody()
    {
        SwapBuffers();
        prevPos.CopyTo(NewPos, 0);
        Integrate();
        ApplyMaterialStretch();
        Unfold();
        ComeToRest();
        CatchRunaways();
    }

    private void SwapBuffers()
    {
        prevPos = NewPos;
        NewPos = NewPos == newPos1 ? newPos2 : newPos1;
    }

    private void Integrate()
    {
        float keep = 1 - (currentPhysicsSpeed > 1.1f * PhysicsSpeed ? .3f : VelocityDecay);
        float spring = MathF.Min(PhysicsSpeed * PhysicsSpeed * .02f, 1);
        var positions = NewPos;
        var vertices = VecData;
        for (int v = 0; v < vertices.Length; v++)
        {
            ref var vertex = ref vertices[v];
            if (vertex.IsCurrentlyFixed)
            {
                vertex.Velocity = Vector3.Zero;
                continue;
            }
            vertex.Velocity *= keep;
            ref var position = ref positions[v];
            float z = position.Z;
            position += vertex.Velocity;
            position.Z = Math.Clamp(z + spring * (OrigPos[v].Z - z) + vertex.Velocity.Z, -MaxDepth, MaxDepth);
        }
    }

    /// <summary>One pass over all distances; each correction takes effect at once.</summary>
    private void ApplyMaterialStretch()
    {
        float speed = currentPhysicsSpeed * currentPhysicsSpeed;
        float stiffness = speed * speed * StretchFactor;
        float slack = 2 - TightnessFactor;
        var positions = NewPos;
        var vertices = VecData;
        foreach (int y in RowsFromCentre)
        foreach (int x in ColumnsFromCentre)
        {
            int v = Vi(x, y);
            ref var vertex = ref vertices[v];
            ref var position = ref positions[v];
            foreach (ref readonly var constraint in vertex.Constraints.AsSpan())
            {
                if (!constraint.IsActive) continue;
                ref var other = ref positions[constraint.I];
                var pull = other - position;
                float length = MathF.Sqrt(pull.X * pull.X + pull.Y * pull.Y + pull.Z * pull.Z);
                if (length > 0) pull *= constraint.Strength * stiffness * (1 - constraint.RestDistance * slack / length);
                Pull(ref vertex, ref position, pull);
                Pull(ref vertices[constraint.I], ref other, -pull);
            }
        }
    }

    private static void Pull(ref VectorData vertex, ref Vector3 position, Vector3 pull)
    {
        if (!vertex.IsCurrentlyFixed)
        {
            vertex.Velocity += pull;
            position += pull;
        }
        else if (vertex.IsBubble)
        {
            position.X += pull.X;
            position.Y += pull.Y;
        }
    }

    /// <summary>Layers that lie over each other would be drawn with teeth: whatever has turned over goes between its neighbours.</summary>
    private void Unfold()
    {
        for (int y = 1; y < YMax - 1; y++)
        for (int x = 1; x < XMax - 1; x++)
        {
            int v = Vi(x, y);
            if (VecData[v].IsBubble || !IsTurnedOver(v)) continue;
            var middle = (NewPos[v - 1] + NewPos[v + 1] + NewPos[v - XMax] + NewPos[v + XMax]) / 4;
            NewPos[v] = Vector3.Lerp(NewPos[v], middle, Unfolding);
            VecData[v].Velocity *= 1 - Unfolding;
        }
    }

    /// <summary>Whether one of the corners that meet in a vertex is seen from behind.</summary>
    private bool IsTurnedOver(int v)
    {
        var (here, left, right, below, above) = (NewPos[v], NewPos[v - 1], NewPos[v + 1], NewPos[v - XMax], NewPos[v + XMax]);
        return IsFolded(here, above, right) || IsFolded(here, left, above) || IsFolded(here, below, left) || IsFolded(here, right, below);
    }

    /// <summary>Thick slimes would keep their folds for half a minute, and thin ones slosh as long: once let go, every body finds its shape again.</summary>
    private void ComeToRest()
    {
        untouched = isTouched ? 0 : untouched + Clock.Delta;
        if (untouched < RestBegins) return;
        float share = RestPerFrame * MathF.Min((untouched - RestBegins) / RestSwells, 1);
        for (int v = 0; v < VertexCount; v++)
        {
            ref var vertex = ref VecData[v];
            if (vertex.IsCurrentlyFixed) continue;
            vertex.Velocity *= 1 - share;
            ref var position = ref NewPos[v];
            position.X += share * (OrigPos[v].X - position.X);
            position.Y += share * (OrigPos[v].Y - position.Y);
        }
    }

    /// <summary>Tuning that is too stiff can blow the sheet up: it starts again at rest instead.</summary>
    private void CatchRunaways()
    {
        foreach (ref readonly var position in NewPos.AsSpan())
        {
            // Written so that a NaN fails it too.
            if (MathF.Abs(position.X) + MathF.Abs(position.Y) + MathF.Abs(position.Z) < RunawayDistance)
                continue;
            ResetToRest();
            return;
        }
    }

    /// <summary>Every wave is gone at once, as if nobody had touched the slime for a while.</summary>
    public void Settle()
    {
        dents.Clear();
        LieStill();
        RecalcNormals();
    }

    private void LieStill()
    {
        OrigPos.CopyTo(newPos1, 0);
        OrigPos.CopyTo(newPos2, 0);
        foreach (ref var vertex in VecData.AsSpan())
            vertex.Velocity = Vector3.Zero;
    }

    private void ResetToRest()
    {
        LieStill();
        if (isRunawayLogged)
            return;
        isRunawayLogged = true;
        Log.Error($"The slime's body ran away and was put back to rest. Lower its PhysicsSpeed ({PhysicsSpeed}) or StretchFactor ({StretchFactor}).");
    }
}
