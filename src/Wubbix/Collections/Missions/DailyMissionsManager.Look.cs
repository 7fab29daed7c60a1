/*
 * Builds the nodes of the mission popup and decides when the floating news of a finished mission
 * may be seen. Build makes one manager and hangs it, the news and the hidden popup under one node.
 * While the manager lives, panels that open or close and changes of the game state all lead to
 * PlaceNews, which judges the situation afresh. The countdown in the popup measures the time to
 * the shared nextDay and gets BeginNextDay as its callback.
 */
using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>The list of missions on its sheet.</summary>
public sealed partial class DailyMissionsManager
{
    private static readonly PopupLook Look = new("Missions", 300, 886) { Width = 548, PetMood = "eager" };

    private static readonly Clip NewsFades = new Clip().Opacity(.15f, 0, EaseFunc.Linear);

    private readonly DailyMission mainMission = DailyMission.BuildMain(Look.At(300, 140, DailyMission.Width, 116));
    private readonly MissionList list = new();
    private readonly Label timerText = new(TextStyle.Number with { Size = 17, Align = TextAlign.Left, Steady = true });
    private readonly Node popup, news = new("News", Rect.Fill()) { DailyMissionNotification.Build() };

    private DailyMissionsManager()
    {
        popup = PopupFrame.Build("PopupDailyMissions", Look, new CoinsInFront(),
            mainMission.Node,
            MissionList.Build(list, Look.At(300, 496, 530, 588)),
            new("Countdown", Look.At(300, 838, 300, 54))
            {
                new Node("Clock", Rect.Left(54, 54)) { new Image("marks/clock") },
                new Node("Text", Rect.Fill(60, 0, 0, 0)) { new Label("New ones in", new TextStyle(15) { Color = Palette.Plum, Align = TextAlign.Left }) },
                new Node("TimerText", Rect.Right(104, 54)) { timerText, new Countdown(timerText, () => nextDay - Clock.Now, BeginNextDay) },
            },
            PaperButton.Close(Look.At(556, 20, 66, 66), ClosePopup)).Hidden();
    }

    public static Node Build()
    {
        var manager = new DailyMissionsManager();
        return new("DailyMissions", Rect.Fill()) { manager, manager.news, manager.popup };
    }

    protected override void OnCreate()
    {
        ModalPanel.OnEnableAction += PlaceNews;
        ModalPanel.OnDisableAction += PlaceNews;
        SignalBus.Instance.AddListener<GameStateChangedSignal>(PlaceNews);
    }

    /// <summary>
    /// The panel events are static and the signal bus is shared, so both outlive this component:
    /// each listener added in OnCreate is taken off here, or a destroyed manager would still be
    /// called.
    /// </summary>
    protected override void OnDestroy()
    {
        ModalPanel.OnEnableAction -= PlaceNews;
        ModalPanel.OnDisableAction -= PlaceNews;
        SignalBus.Instance.RemoveListener<GameStateChangedSignal>(PlaceNews);
    }

    private void PlaceNews(string panel) => PlaceNews();
    private void PlaceNews(GameStateChangedSignal change) => PlaceNews();

    /// <summary>The news drops where popups and the sticker book have their titles: it waits until they have gone.</summary>
    private void PlaceNews()
    {
        // Looks at the present state, not at which event came in: closing one panel while another
        // is still open keeps the news hidden.
        if (ModalPanel.IsAnyActive() || WubbixManager.Instance?.GetAppState() == WubbixManager.State.StickersShow) Farewell.Hide(news, NewsFades);
        else news.Active = true;
    }
}
