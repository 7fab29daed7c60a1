/*
 * Moves the sheet's vertices under a finger. DragBody cuts a frame's movement into passes, and
 * each pass runs TouchVertices over the inner vertices, which hands them to CalculateFingerTouch.
 * There a vertex out of reach is copied, one under a lifted finger is let go, a bubble is popped
 * or left alone, and the rest go through Press. Positions are read from prevPos and written to
 * NewPos, while VecData holds the velocity, grip and bubble state that the steps share.
 */
using System.Numerics;

namespace Wubbix.Slime;

/// <summary>Fingers poke, drag and press the body.</summary>
public partial class Slimer
{
    /// <summary>
    /// Vertices are touched up to this many finger radii away, so a radius of 1 reaches 1.4;
    /// FingerWeight fades the effect towards that edge.
    /// </summary>
    private const float ReachPerRadius = 1.4f;

    // Above this weight a vertex counts as held, popped or let go by the finger.
    private const float GripWeight = .25f;
    /// <summary>
    /// Bounds the work for a fast finger: a movement longer than 5 * .4 = 2 gets wider steps
    /// instead of more passes.
    /// </summary>
    private const int MaxPasses = 5;
    private const float PassLength = .4f;

    public float MaterialStickiness;
    public float PokeEffect;
    public float RelativeMovementConstraint = .2f;
    public float FingerPressStrength = .5f;
    /// <summary>
    /// Marks vertices held above GripWeight as IsCurrentlyFixed while they are pressed.
    /// </summary>
    public bool IsFixedDuringSwipe = true;
    public FlipProtectionLevel FlipProtectionLevel;
    public float FingerRadius = 1;
    public float FingerStrength = 1;

    /// <summary>Moves the sheet under a finger that went from one point to another (both slime-local) in this frame.</summary>
    internal void DragBody(Vector3 from, Vector3 to, bool isLifted)
    {
        var delta = to - from;
        // A movement of length 1 gives ceil(1 / .4) = 3 passes, at 0, 1/3 and 2/3 of the way. A
        // resting finger still gets one pass, so it goes on pressing.
        int passes = Math.Clamp((int)MathF.Ceiling(delta.Length() / PassLength), 1, MaxPasses);
        for (int pass = 0; pass < passes; pass++)
        {
            // A pass reads prevPos and writes NewPos, so the buffers change places first to let it
            // build on the pass before.
            SwapBuffers();
            var point = from + delta * ((float)pass / passes);
            TouchVertices(point, delta, isLifted);
        }
    }

    /// <summary>Visits the rows and columns that lie ahead of the finger first.</summary>
    private void TouchVertices(Vector3 point, Vector3 delta, bool isLifted)
    {
        // The outermost rows and columns are left out, because Neighbours reads one row and one
        // column to either side.
        for (int row = 1; row <= YMax - 2; row++)
        {
            int y = delta.Y > 0 ? YMax - 1 - row : row;
            for (int column = 1; column <= XMax - 2; column++)
            {
                int x = delta.X > 0 ? XMax - 1 - column : column;
                CalculateFingerTouch(Vi(x, y), point, delta, isLifted);
            }
        }
    }

    private void CalculateFingerTouch(int v, Vector3 point, Vector3 delta, bool isLifted)
    {
        var source = prevPos[v];
        float dx = source.X - point.X, dy = source.Y - point.Y;
        float reach = FingerRadius * ReachPerRadius;
        // Squared distance as a share of the squared reach, so that the root is taken only for
        // vertices within reach. Depth plays no part.
        float share = (dx * dx + dy * dy) / (reach * reach);
        if (share > 1)
        {
            // NewPos has to be filled for an untouched vertex too, or it would keep a position
            // from an older buffer.
            NewPos[v] = source;
            return;
        }

        float weight = FingerWeight(MathF.Sqrt(share));
        ref var vertex = ref VecData[v];
        if (isLifted)
        {
            // Letting go changes only the velocity; the position is carried over as it was.
            NewPos[v] = source;
            LetGo(ref vertex, source.Z, weight);
        }
        else if (weight > GripWeight && vertex.ChildBubbles != null)
            PopBubble(v);
        else if (vertex.IsBubble)
            NewPos[v] = source;
        else
        {
            if (IsFixedDuringSwipe && weight > GripWeight)
                vertex.IsCurrentlyFixed = true;
            NewPos[v] = Press(v, source, delta, weight);
        }
    }

    /// <summary>
    /// A smooth step from nearly 1 under the finger to nearly 0 at the edge of its reach, with
    /// distance running from 0 to 1. At FingerStrength 1 the weight is about .9999 at distance 0,
    /// .5 near .54 and .0004 at 1; more strength widens the firm middle.
    /// </summary>
    private float FingerWeight(float distance) =>
        1 / (1 + MathF.Exp(-6 * ((1 - 1.4f * distance) * (FingerStrength + 1) - .5f)));

    /// <summary>A lifted finger pulls sticky material back out with it.</summary>
    private void LetGo(ref VectorData vertex, float depth, float weight)
    {
        if (weight <= GripWeight)
            return;
        // Without a poke, stickiness 1 and depth 2 give a pull of 1 + 2 * .15 = 1.3. With a
        // PokeEffect of .5 and a weight above .7 it is .5 + 2 * .5 * .15 = .65, and Velocity.Y
        // gains 2 * .5 * .05 = .05.
        float pull = MaterialStickiness;
        if (depth > 0)
        {
            bool isPoke = PokeEffect > .01f && weight > .7f;
            if (isPoke)
                pull -= PokeEffect;
            pull += depth * pull * .15f;
            if (isPoke)
                vertex.Velocity.Y += depth * PokeEffect * .05f;
        }
        vertex.Velocity.Z -= pull * 2 * currentPhysicsSpeed;
        OnLetGo();
    }

    /// <summary>
    /// A sideways move that would tear the sheet is dropped whole, but the depth is still pressed.
    /// Flip protection comes last because it judges the finished target.
    /// </summary>
    private Vector3 Press(int v, Vector3 source, Vector3 delta, float weight)
    {
        var around = new Neighbours(prevPos, v);
        var target = source;
        target.X += delta.X * weight;
        target.Y += delta.Y * weight;
        if (IsTornFrom(around, target))
            (target.X, target.Y) = (source.X, source.Y);
        target.Z = PressedDepth(around, source.Z, weight);
        return ProtectFromFlip(around, source, target);
    }

    /// <summary>A vertex may not be dragged too far from its neighbours.</summary>
    private bool IsTornFrom(in Neighbours around, Vector3 target)
    {
        // Right and left are measured against XSize, down and up against YSize. The limits are
        // squared to match the squared distances.
        float limitX = RelativeMovementConstraint * XSize, limitY = RelativeMovementConstraint * YSize;
        return FlatDistanceSquared(target, around.Right) > limitX * limitX
            || FlatDistanceSquared(target, around.Left) > limitX * limitX
            || FlatDistanceSquared(target, around.Down) > limitY * limitY
            || FlatDistanceSquared(target, around.Up) > limitY * limitY;
    }

    private static float FlatDistanceSquared(Vector3 a, Vector3 b) =>
        (a.X - b.X) * (a.X - b.X) + (a.Y - b.Y) * (a.Y - b.Y);

    /// <summary>
    /// Moves the vertex 30% of the way to its goal, then averages it with four neighbours at 6
    /// parts to 4, which keeps the dent smooth. With strength .5, weight 1 and everything at depth
    /// 0, the limit is 1.7, the goal .5, own .15 and the result .09. A negative strength presses
    /// the other way, so the limit is then a lower bound.
    /// </summary>
    private float PressedDepth(in Neighbours around, float depth, float weight)
    {
        float limit = (.5f + .5f * weight) * 3.4f * FingerPressStrength;
        float pressed = depth + weight * FingerPressStrength;
        float goal = FingerPressStrength > 0 ? MathF.Min(limit, pressed) : MathF.Max(limit, pressed);
        float own = goal + .7f * (depth - goal);
        return (around.Right.Z + around.Left.Z + around.Down.Z + around.Up.Z + 6 * own) / 10;
    }

    /// <summary>
    /// Low only shortens moves and levels above Med only reject them; Med shortens first and then
    /// rejects what is still folded. A rejected move returns the source, so its change of depth is
    /// lost as well.
    /// </summary>
    private Vector3 ProtectFromFlip(in Neighbours around, Vector3 source, Vector3 target)
    {
        if (FlipProtectionLevel is >= FlipProtectionLevel.Low and <= FlipProtectionLevel.Med)
            for (int i = 0; i < Neighbours.Count; i++)
                target = HandleTriangleFlip(source, target, around[i], around[i + 1]);

        if (FlipProtectionLevel >= FlipProtectionLevel.Med)
            for (int i = 0; i < Neighbours.Count; i++)
                if (IsFolded(target, around[i], around[i + 1]))
                    return source;
        return target;
    }

    /// <summary>
    /// The sign of the cross product tells the winding. With the corner at (0, 0) and a at (1, 0),
    /// b at (0, -1) gives -1, which is unfolded, and b at (0, 1) gives 1, which is folded. A
    /// triangle squeezed flat gives 0 and passes.
    /// </summary>
    private static bool IsFolded(Vector3 corner, Vector3 a, Vector3 b) =>
        (a.X - corner.X) * (b.Y - corner.Y) - (b.X - corner.X) * (a.Y - corner.Y) > 0;

    /// <summary>Stops a move just before it crosses the opposite side of one of the vertex's triangles.</summary>
    internal static Vector3 HandleTriangleFlip(Vector3 source, Vector3 target, Vector3 b1, Vector3 b2)
    {
        // Intersects the line of the move with the line through b1 and b2; zero means that they
        // are parallel or that nothing moved. From (0, 0) to (2, 0) with b1 (1, 1) and b2 (1, -1)
        // they meet at (1, 0), so the vertex stops at (.9, 0).
        float denominator = (source.X - target.X) * (b1.Y - b2.Y) - (source.Y - target.Y) * (b1.X - b2.X);
        if (denominator == 0)
            return target;

        float move = source.X * target.Y - source.Y * target.X;
        float side = b1.X * b2.Y - b1.Y * b2.X;
        float x = (move * (b1.X - b2.X) - (source.X - target.X) * side) / denominator;
        float y = (move * (b1.Y - b2.Y) - (source.Y - target.Y) * side) / denominator;
        // A move straight along Y has no extent in X, so its crossing has to be judged by Y.
        bool isCrossed = source.X != target.X
            ? IsBetween(x, source.X, target.X)
            : IsBetween(y, source.Y, target.Y);
        return isCrossed
            ? new Vector3(source.X + .9f * (x - source.X), source.Y + .9f * (y - source.Y), target.Z)
            : target;
    }

    /// <summary>
    /// Counts the start but not the end, in either direction. A vertex that already lies on the
    /// line is therefore held there.
    /// </summary>
    private static bool IsBetween(float value, float from, float to) =>
        from < to ? from <= value && value < to : to < value && value <= from;

    /// <summary>
    /// Expects a vertex whose ChildBubbles is set. Clearing the list keeps the bubble from popping
    /// again, and flattening prevPos lets neighbours visited later in the pass see the centre at
    /// depth 0.
    /// </summary>
    private void PopBubble(int centre)
    {
        ref var vertex = ref VecData[centre];
        foreach (int child in vertex.ChildBubbles!)
            VecData[child].IsBubble = false;
        vertex.IsBubble = false;
        vertex.ChildBubbles = null;
        prevPos[centre].Z = 0;
        OnBubblePopped();
    }

    /// <summary>The six vertices that share triangles with one, in order round it.</summary>
    private readonly ref struct Neighbours(Vector3[] positions, int v)
    {
        /// <summary>
        /// The indexer wraps at this count, so around[i + 1] closes the ring from DownRight back to
        /// Right.
        /// </summary>
        public const int Count = 6;

        public readonly Vector3 Right = positions[v + 1];
        public readonly Vector3 Up = positions[v - XMax];
        public readonly Vector3 UpLeft = positions[v - XMax - 1];
        public readonly Vector3 Left = positions[v - 1];
        public readonly Vector3 Down = positions[v + XMax];
        public readonly Vector3 DownRight = positions[v + XMax + 1];

        public Vector3 this[int i] => (i % Count) switch
        {
            0 => Right,
            1 => Up,
            2 => UpLeft,
            3 => Left,
            4 => Down,
            _ => DownRight,
        };
    }
}
