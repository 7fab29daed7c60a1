using System.Numerics;
using Wubbix.Pet;

namespace Wubbix.Progress;

/// <summary>Makes earned progress fly from the tab of the pet's room to the badge.</summary>
public sealed class VisualXPFlyManager(VisualXPFlyConfig config) : Component
{
    private const float TokenSize = 46;

    private static readonly Curve Swells = Curve.Smooth((0, -.7f), (.15f, .25f), (.6f, .15f), (1, -.3f));

    // Where the way bends on the canvas, from its lower left corner: out to the side, then up to the badge.
    private static readonly Vector2 FirstBend = new(.95f, .3f), SecondBend = new(.9f, .75f);

    private readonly Stack<VisualXPFlyController> idle = new();
    private int flyingElements;

    /// <summary>None until the main scene is there.</summary>
    public static VisualXPFlyManager? Instance => Stage.Current.Scenes.Get<VisualXPFlyManager>();

    /// <summary>The last token of all flights has landed. Never raised while flights are switched off.</summary>
    public event Action? OnAllFlightsCompleted;

    public bool IsEnabled { get; private set; }

    public bool IsFlying { get; private set; }

    /// <summary>An area for the tokens, as large as its parent.</summary>
    public static Node Build(VisualXPFlyConfig? config = null) => new("VisualXPFly", Rect.Fill()) { new VisualXPFlyManager(config ?? new()) };

    public void Init() => IsEnabled = FirebaseHelper.GetInt("LevelUpEffectsMode", 0) == 1;

    public void FlyXP(float progress)
    {
        if (!IsEnabled) return;
        IsFlying = true;
        int count = config.GetElementCount(progress);
        flyingElements += count;
        // Without a tab to start from, or with nobody to see it, there is nothing to wait for.
        if (IsLive && GetStart() is { } from && MilestoneProgressionBadgeView.Instance is { IsActive: true } badge) Run(Fly(from, badge.GetFlyPosition(), count));
        else Finish(count);
    }

    private static Vector3? GetStart() =>
        WubbixManager.Instance is { } pet ? BottomMenu.Instance?.GetButtonPos(pet.GetAppState())?.GetBonusPos() : null;

    private IEnumerator<Wait> Fly(Vector3 from, Vector3 to, int count)
    {
        int left = count;
        try
        {
            while (left > 0)
            {
                if (left < count && config.DelayBetweenElementsFly > 0) yield return Wait.Seconds(config.DelayBetweenElementsFly);
                if (config.MaxFlyingXPPoolSize <= 0) break;
                left--;
                Take().Fly(from, to, OnFinishFly);
            }
        }
        finally
        {
            Finish(left);
        }
    }

    private void OnFinishFly(VisualXPFlyController token)
    {
        if (IsGone) return;
        token.Release();
        if (idle.Count < config.MaxFlyingXPPoolSize) idle.Push(token);
        else token.Node.Destroy();
        MilestoneProgressionBadgeView.Instance?.Hop();
        Finish(1);
    }

    private void Finish(int count)
    {
        flyingElements -= count;
        if (flyingElements > 0 || !IsFlying || IsGone) return;
        IsFlying = false;
        OnAllFlightsCompleted?.Invoke();
    }

    private VisualXPFlyController Take()
    {
        if (!idle.TryPop(out var token)) Node.Add((token = BuildToken()).Node);
        token.Node.Active = true;
        (token.ControlPoint1, token.ControlPoint2) = (Node.Rect!.InWorld(FirstBend.X, FirstBend.Y), Node.Rect.InWorld(SecondBend.X, SecondBend.Y));
        return token;
    }

    private static VisualXPFlyController BuildToken()
    {
        var token = new VisualXPFlyController { Duration = .75f, Easing = EaseFunc.SineEaseInOut, ScaleCurve = Swells, StartSound = "Whip2", EndSound = "GemClick" };
        _ = new Node("FlyingXP", Rect.Centre(TokenSize, TokenSize))
        {
            token, new Node("Trail", Rect.Centre(0, 0)) { new Particles("token-trail") { StartsWhenShown = true } },
            new Node("Star", Rect.Fill()) { new Image("marks/star") },
        };
        return token;
    }
}
