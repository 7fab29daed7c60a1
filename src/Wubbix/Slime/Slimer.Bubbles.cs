namespace Wubbix.Slime;

/// <summary>Air that rises in the slime now and then. In a sticky one it stays until a finger pops it.</summary>
public partial class Slimer
{
    private const int LongestWait = 250; // frames between two bubbles, on average
    private const int Room = 3; // vertices from one bubble's middle to the next bubble
    private const float StickyHeight = -3;
    private const float Height = -2.5f;
    private const float RingDepth = .5f;

    // The neighbours of a bubble's middle; some are drawn in twice.
    private static readonly int[] Ring =
    [
        1, -1, -1, XMax, -XMax, -XMax,
        XMax + 1, -XMax - 1, XMax - 1, -XMax + 1,
    ];

    public bool IsStickyBubble;

    /// <summary>0 for none, 1 for one in every frame.</summary>
    public float BubbleFrequency;

    private void CreateBubbleEffect()
    {
        if (BubbleFrequency <= 0) return;
        int frames = (int)((1 - BubbleFrequency) * LongestWait);
        if (frames > 1 && Stage.Random.Next(frames) != 0) return;
        int column = Stage.Random.Next(Room, XMax - Room), row = Stage.Random.Next(Room, YMax - Room);
        if (HasRoomForBubble(column, row)) RaiseBubble(Vi(column, row));
    }

    private bool HasRoomForBubble(int column, int row)
    {
        for (int y = row - Room; y <= row + Room; y++)
        for (int x = column - Room; x <= column + Room; x++)
            if (VecData[Vi(x, y)].IsBubble) return false;
        int middle = Vi(column, row);
        var place = Node.ToWorld(NewPos[middle]);
        return !VecData[middle].IsCurrentlyFixed && GameUtils.IsWorldVectorInScreen(place) && !GameUtils.IsWorldVectorOverGUI(place);
    }

    private void RaiseBubble(int middle)
    {
        NewPos[middle].Z = IsStickyBubble ? StickyHeight : Height;
        int[] ring = Array.ConvertAll(Ring, step => middle + step);
        if (IsStickyBubble)
        {
            Freeze(middle);
            VecData[middle].ChildBubbles = ring;
        }
        foreach (int v in ring) SetBubble(v, middle);
        if (!AudioBubble.IsPlaying)
        {
            GameUtils.SetAudioPitch(AudioBubble, Draw(.5f, .7f));
            AudioBubble.Play();
        }
        VibrationManager.PlayVibration(VibrationStart);
    }

    /// <summary>The ring sinks a little, its corners move closer.</summary>
    private void SetBubble(int v, int middle)
    {
        if (VecData[v].IsBubble || VecData[v].IsCurrentlyFixed) return;
        ref var place = ref NewPos[v];
        bool isCorner = v % XMax != middle % XMax && v / XMax != middle / XMax;
        if (isCorner) (place.X, place.Y) = (place.X + .12f * (NewPos[middle].X - place.X), place.Y + .12f * (NewPos[middle].Y - place.Y));
        place.Z = isCorner ? .6f * RingDepth : RingDepth;
        if (IsStickyBubble) Freeze(v);
    }

    private void Freeze(int v) => VecData[v].IsBubble = VecData[v].IsCurrentlyFixed = true;
}
