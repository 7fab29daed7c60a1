using System.Numerics;
using Wubbix.Slime;

namespace Wubbix.Challenges;

/// <summary>What is shown in which state.</summary>
public sealed partial class QuestManager
{
    private const float CameraSeconds = 1;

    // How much larger than the bowl's own view the one for choosing is.
    private const float ChoiceView = 1.06f;

    // How far the bowl lies above the middle of the view, as a part of half its height.
    private const float RiseWhileChoosing = .02f, RiseAboveColours = .145f;

    private MoveTransform? moveCamera;

    public void SetState(State next)
    {
        AppManager.CrashlyticsLog($"Set quest state {next}");
        if (next != state) timer = 0;
        FingerPanel.Instance?.Hide();
        state = next;
        ShowPanels();
        ShowInfoPanel();
        if (next is not (State.ProtoSelect or State.ColorSelect or State.ChildrenSelect)) HideTipNow();
        panel.Corners.IsMusicAside = next is State.Preview or State.NoEnergy or State.Complete;
        panel.Corners.Tip.Active = next is State.ProtoSelect or State.ColorSelect or State.ChildrenSelect || (next == State.ProtoStir && fastStir);
        MoveCamera();
        SetHintIfNeeded();
        SetMusic(skipDelay: false);
    }

    private void ShowPanels()
    {
        panel.Node.Active = IsActive;
        // The last step may end by itself while the player is asked.
        if (!IsCooking) panel.CancelPanel.Active = false;
        if (!IsActive) panel.Stir.Node.Active = false;
        panel.Preview.Node.Active = state is State.Preview or State.NoEnergy;
        if (state != State.ProtoSelect) panel.Protos.Close();
        if (state != State.ColorSelect) panel.Colors.Close();
        if (state != State.ChildrenSelect)
        {
            panel.Decos.Close();
            panel.DecoColors.Close();
        }
        panel.Summary.Node.Active = panel.SummaryV2.Node.Active = panel.SummaryV3.Node.Active = false;
        panel.Complete.Active = state == State.Complete;
        panel.Reward.Active = state == State.Reward;
    }

    private void ShowInfoPanel()
    {
        if (!IsActive) return;
        bool hasCredits = state == State.Summary || (state == State.Preview && !inSplash);
        Economics.Instance.InfoPanelShow(hasCredits, showEnergy: true);
    }

    private void MoveCamera()
    {
        moveCamera = null;
        if (IsCooking) LookAtBowl(RiseWhileChoosing, CameraSeconds);
    }

    /// <summary>It is still empty.</summary>
    private void EnterBowl()
    {
        Slimer.Bowl.Active = true;
        Kitchen.Open(Kitchen.Place.Show);
        Slimer.SetViewMode(Slimer.SlimeViewMode.QuestBowl);
        LookAtBowl(RiseWhileChoosing);
        Slimer.DisableSlimeGraphics();
    }

    /// <summary>The slime spreads over the whole screen.</summary>
    private void LeaveBowl()
    {
        Slimer.Bowl.Active = false;
        Kitchen.Close();
        Slimer.SetViewMode(Slimer.SlimeViewMode.FullScreen);
    }

    /// <param name="rise">Makes room below.</param>
    private void LookAtBowl(float rise, float seconds = 0)
    {
        float size = Slimer.InitialCameraSizeBowl * ChoiceView;
        var place = Slimer.InitialCameraPos - new Vector3(0, size * rise, 0);
        var camera = Slimer.MainCamera!;
        if (seconds > 0) moveCamera = new(camera.Node, place, null, size, seconds, frameDelay: 2, EaseFunc.CubicEaseInOut);
        else (camera.Node.Position, camera.Size) = (place, size);
    }
}
