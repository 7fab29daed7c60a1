/*
 * Draws one small portrait with its name for each pose in FaceActing, in rows of seven. The
 * portraits share a rig and an acting, but each has its own animator, and a Still component on the
 * face keeps that animator on its one pose.
 */
using System.Numerics;
using SkiaSharp;

namespace Screens;

/// <summary>Every face that the pet can make, side by side.</summary>
[Exhibits]
static class Moods
{
    private const int Across = 7, Tile = 84;

    public static void All(Stand stand)
    {
        stand.Background = new SKColor(0xFF30D3BF);
        var rig = new FaceRig();
        var acting = new FaceActing(rig);
        foreach (var (i, name) in acting.Poses.Keys.Index())
        {
            // Remainder gives the column, whole division the row: pose 9 is in column 2, row 1, at
            // (214, 235).
            var at = new Vector2(42 + i % Across * 86, 90 + i / Across * 145);
            stand.Canvas.Add(Portrait(rig, acting, name, at));
            stand.Canvas.Add(new Node("Name", Rect.OnBoard(at.X, at.Y + 56, Tile, 20)) { new Label(name, TextStyle.Small) });
        }
    }

    private static Node Portrait(FaceRig rig, FaceActing acting, string name, Vector2 at)
    {
        // With a speed of 0 the pose comes from Still alone.
        var animator = new FaceAnimator(acting) { Speed = 0 };
        var view = new FaceView(rig, animator);
        var face = new Node("Face") { new Still(animator, acting.Poses[name]), view };
        // The face is scaled as if 480 wide, to 84, so by .175.
        face.Scale = Tile / 480f;
        // Riders hang on the face node, so they shrink and move with it.
        foreach (var rider in view.Riders.Values) face.Add(rider.Node);
        return new Node(name, Rect.OnBoard(at.X, at.Y, Tile, Tile)) { face };
    }

    private sealed class Still(FaceAnimator animator, FacePose pose) : Component, IUpdated
    {
        /// <summary>
        /// Takes the pose anew at each update, so nothing the animator showed before lasts.
        /// </summary>
        public void Update() => animator.Shown.Take(pose);
    }
}
