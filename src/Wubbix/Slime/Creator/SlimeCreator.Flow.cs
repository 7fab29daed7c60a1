/*
 * Leads a creation from one state to the next: what is shown, which drawer opens, where the camera
 * goes. OnCreateAfterAd resets the choices, shows the bowl and calls SetState, through which the
 * later steps pass as well. SetState runs Enter for the new state's own work, then starts a camera
 * move that Update carries on frame by frame. Prepare may run beforehand, while the creator is
 * inactive, to have buttons, panel and kitchen ready.
 */
using System.Numerics;
using Wubbix.Ads;

namespace Wubbix.Slime;

/// <summary>From step to step.</summary>
public sealed partial class SlimeCreator
{
    private const float CameraSeconds = 1;

    // How much larger than the bowl's own view the one for choosing is.
    private const float SelectionView = 1.06f, WideSelectionView = 1.15f;

    // How far the bowl lies above the middle of the view, as a part of half its height: what is chosen from needs room below.
    private const float RiseWhileSelecting = .18f, RiseWhileStirring = .0615f, RiseInWideView = .12f;

    // Where the bowl makes room for the ingredients above it.
    private const float RiseBelowActions = -.16f;
    private static readonly Vector2 StirBelowActions = new(0, -75);

    /// <summary>
    /// Cleared once an ad has taken over the opening of the colours; entering Inactive sets it
    /// again for the next creation.
    /// </summary>
    private bool showAdNextTime = true;
    private MoveTransform? moveCamera;
    /// <summary>
    /// Set by SetState and read wherever the stirring hint is shown, so that the hint follows the
    /// bowl when the actions push it down.
    /// </summary>
    private Vector2 stirPos;

    private static Kitchen Kitchen => Stage.Current.Scenes.Get<Kitchen>()!;

    private float SelectionCameraSize =>
        Slimer.InitialCameraSizeBowl * (GameUtils.IsDeviceTabletAspectRatio() ? WideSelectionView : SelectionView);

    /// <summary>Has everything drawn beside the frames, so that the kitchen opens at once.</summary>
    public void Prepare() => Run(PrepareKitchen());

    private IEnumerator<Wait> PrepareKitchen()
    {
        PopulateAllButtons();
        yield return Wait.Frame;
        // A creation may have begun during the frame waited; the preparation then stops rather
        // than work on a panel and kitchen in use.
        if (!IsInactive) yield break;
        Image.PrepareBelow(panel.Node);
        yield return Wait.For(Kitchen.Prepare(SelectionCameraSize));
    }

    /// <summary>Begins a new slime.</summary>
    public void OnCreateAfterAd()
    {
        AppManager.CrashlyticsLog("Starting creation process");
        // The present value is the fallback, so without a remote setting the factor stays as it
        // is.
        StirDurationFactor = FirebaseHelper.GetFloat("StirDurationFactorCreate", StirDurationFactor);
        Economics.Instance.InfoPanelShow(Economics.EconomicsMode >= Economics.Mode.Active, showBg: true);
        // Must be known before the panel opens and before SetState, since both the close button
        // and undo depend on it.
        isOnboarding = GetCompletedCreationCount() == 0;
        ForgetChoices();
        PopulateAllButtons();
        panel.Open(showsClose: !isOnboarding);
        ShowBowl();
        AppManager.AnalyticsEvent(CREATE_START_KEY, new() { ["credits"] = Economics.Instance.Credits }, sendCountEvent: true);
        AppTimer.Instance.Start(TimerSection.createTime);
        AppManager.SetAnalyticsScreen("Create", "Create");
        AdManager.ShowIfAvailable(AdFlow.BannerCreate);
        SetState(State.ProtoSelect);
    }

    /// <param name="forceChange">Enters a state anew that the creator is in already.</param>
    public void SetState(State newState, bool forceChange = false)
    {
        AppManager.CrashlyticsLog($"Creation process, setting state: {newState}");
        // Undoing one decoration of several leads from ChildrenSelect to ChildrenSelect, which is
        // why forceChange exists.
        if (!forceChange && newState == state) return;
        panel.CanUndo = !isOnboarding && FirebaseHelper.GetInt("CreateUndo", 1) >= 1
            && newState is State.ProtoStir or State.ColorSelect or State.ColorStir or State.ChildrenSelect or State.ChildrenStir;
        FingerPanel.Instance?.Hide();
        Enter(newState);
        bool isBelowActions = newState == State.ProtoStir && panel.Actions.IsOnTop;
        stirPos = isBelowActions ? StirBelowActions : Vector2.Zero;
        MoveCamera(newState, isBelowActions ? RiseBelowActions : RiseWhileStirring);
        // Assigned last: whatever Enter and MoveCamera call directly still sees the old state.
        state = newState;
    }

    private void ForgetChoices()
    {
        recipeData = new();
        // These snapshots belong to the decorations of the last slime; left here, an undo would
        // give the new one a foreign touch and sound.
        undecorated.Clear();
        isUndo = false;
        Slimer.DisplayLabel = createChild = "";
    }

    private void ShowBowl()
    {
        Slimer.SetViewMode(Slimer.SlimeViewMode.CircleBowl);
        Slimer.DisableSlimeGraphics();
        Slimer.SetFrameRate(isGUIMode: false);
        Slimer.Bowl.Active = true;
        Kitchen.Open(Kitchen.Place.Home);
        (Slimer.MainCamera!.Node.Position, Slimer.MainCamera.Size) = (PlaceOfSelection, SelectionCameraSize);
    }

    private void HideBowl()
    {
        Slimer.Bowl.Active = false;
        Kitchen.Close();
        Slimer.SetViewMode(Slimer.SlimeViewMode.FullScreen);
    }

    private void Enter(State newState)
    {
        switch (newState)
        {
            case State.Inactive:
                showAdNextTime = true;
                // With the state Inactive and no undo pending, a step still running ends without
                // going back or on to the next state.
                isUndo = false;
                HidePours();
                break;
            case State.ProtoSelect:
                Slimer.DisableSlimeGraphics();
                panel.Colors.Close();
                OpenSelection(panel.Protos);
                break;
            case State.ColorSelect:
                // The drawers change inside the callback, so they may still be unchanged when
                // SetState returns and the state is already ColorSelect.
                ShowAdOnce(() =>
                {
                    panel.Decos.Close();
                    panel.DecoColors.Close();
                    OpenSelection(panel.Colors);
                });
                break;
            case State.ChildrenSelect:
                selectedDecoElement = null;
                panel.Decos.Title = Slimer.CurrentDecoIndex > 0 ? "Choose More Decorations" : "Choose Decorations";
                OpenSelection(panel.Decos);
                break;
        }
    }

    /// <summary>At most one in a creation, before the first choice of a colour.</summary>
    private void ShowAdOnce(Action next)
    {
        // If the ad is shown, next is left to the ad manager; otherwise it runs at once. Exactly
        // one of the two must happen, or the colours would open twice or not at all.
        if (showAdNextTime && AdManager.ShowIfAvailable(AdFlow.CreateMid, next)) showAdNextTime = false;
        else next();
    }

    private void OpenSelection(ElementDrawer drawer)
    {
        UpdateElements(drawer.Kind);
        drawer.Open();
        Run(ScrollToElement());
    }

    private Vector3 PlaceOfSelection =>
        ViewFrom(SelectionCameraSize, GameUtils.IsDeviceTabletAspectRatio() ? RiseInWideView : RiseWhileSelecting);

    /// <summary>
    /// The camera moves against the rise: with size 10, a rise of .18 lowers it by 1.8 and the bowl
    /// appears higher, while -.16 lifts it by 1.6 and the bowl appears lower.
    /// </summary>
    private Vector3 ViewFrom(float size, float rise) => Slimer.InitialCameraPos - new Vector3(0, size * rise, 0);

    private void MoveCamera(State newState, float riseWhileStirring)
    {
        // Drops a move still under way, so that two never pull at the camera. Inactive and
        // LabelSelect then leave it where it stands.
        moveCamera = null;
        if (newState is State.Inactive or State.LabelSelect) return;
        bool isSelection = newState is State.ProtoSelect or State.ColorSelect or State.ChildrenSelect or State.CanisterSelect;
        float size = isSelection ? SelectionCameraSize : Slimer.InitialCameraSizeBowl;
        var place = isSelection ? PlaceOfSelection : ViewFrom(size, riseWhileStirring);
        moveCamera = new(Slimer.MainCamera!.Node, place, null, size, CameraSeconds, frameDelay: 2, EaseFunc.CubicEaseInOut);
    }
}
