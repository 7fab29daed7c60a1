using System.Numerics;
using SkiaSharp;

namespace Wubbix.Slime;

/// <summary>Where the slime is shown: on the whole screen or in a bowl.</summary>
public partial class Slimer
{
    public enum SlimeViewMode
    {
        FullScreen = 0,
        CircleBowl = 1,
        QuestBowl = 2,
    }

    private const float BowlCameraFactor = 2.2f;
    internal const float BowlRadius = 3.5f;

    // A bowl is narrower at its ground: so much for each unit that the slime lies deeper.
    private const float BowlSlope = .12f;
    private const float DecoAreaSide = 5;

    private bool isShown = true;

    public Camera? MainCamera { get; private set; }
    public float InitialCameraSize { get; private set; }
    public float InitialCameraSizeBowl => InitialCameraSize * BowlCameraFactor;
    public Vector3 InitialCameraPos { get; private set; }

    /// <summary>Whoever shows the slime in a bowl switches it on.</summary>
    public Node Bowl { get; } = new("Bowl") { Active = false };

    /// <summary>The bowl that the slime lies in; fingers that go down beside it don't touch the slime. None on the whole screen.</summary>
    public Shape? Blocker { get; private set; }

    public void InitPlayMode()
    {
        AppManager.CrashlyticsLog("Init play mode");
        moveSoundPlace = moveSoundPlace with { X = Node.Position.X, Y = Node.Position.Y };
        Node.Position = Vector3.Zero;
        Node.Scale = 1;
        SetViewMode(SlimeViewMode.FullScreen);
        SetFrameRate(isGUIMode: false);
        AppManager.SetAnalyticsScreen("Play", "Play");
    }

    public void SetViewMode(SlimeViewMode mode)
    {
        AppManager.CrashlyticsLog($"Set view mode :{mode}");
        MainCamera!.Node.Position = InitialCameraPos;
        MainCamera.Size = mode == SlimeViewMode.FullScreen ? InitialCameraSize : InitialCameraSizeBowl;
        foreach (var bowl in Bowl.Children) bowl.Active = bowl.Name == mode.ToString();
        Blocker = mode == SlimeViewMode.FullScreen ? null : Bowl.Find(mode.ToString())!.Get<Shape>();
    }

    public void EnableSlimeGraphics() => ShowSlime(true);

    /// <summary>A hidden slime isn't stepped either.</summary>
    public void DisableSlimeGraphics() => ShowSlime(false);

    private void ShowSlime(bool isShown)
    {
        this.isShown = SlimeChildren.Active = isShown;
        if (!isShown) FallSilent();
    }

    /// <summary>Nothing else would end a touch and its sound while the slime stands still.</summary>
    private void FallSilent()
    {
        ForgetFingers();
        AudioSlimeMove.Volume = 0;
    }

    private void FindCamera()
    {
        MainCamera = Camera.Main;
        if (MainCamera is not { } camera) return;
        InitialCameraSize = camera.Size;
        InitialCameraPos = camera.Node.Position;
    }

    private void HangBowls()
    {
        Bowl.Add(BuildBowl(SlimeViewMode.CircleBowl));
        Bowl.Add(BuildBowl(SlimeViewMode.QuestBowl));
        Node.Add(Bowl);
    }

    private static Node BuildBowl(SlimeViewMode mode) => new(mode.ToString())
    {
        new CircleShape(BowlRadius),
        new Node("DecoArea") { new BoxShape(DecoAreaSide, DecoAreaSide) },
    };

    /// <summary>Of the slime in its bowl.</summary>
    internal float SurfaceRadius => BowlRadius - BowlSlope * Node.LocalPosition.Z;

    /// <summary>Keeps what is drawn next inside the bowl, if there is one.</summary>
    internal void ClipToBowl(SKCanvas canvas)
    {
        if (Blocker is null) return;
        float radius = SurfaceRadius;
        using var rim = new SKRoundRect(new SKRect(-radius, -radius, radius, radius), radius);
        canvas.ClipRoundRect(rim, SKClipOperation.Intersect, antialias: true);
    }
}
