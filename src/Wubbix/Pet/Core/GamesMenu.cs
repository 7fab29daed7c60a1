using Wubbix.Ads;
using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>The board with all minigames.</summary>
public sealed partial class GamesMenu : RoomMenu
{
    private const string DEFAULT_ORDER = "Jumper, Memory, Muncher, Zazere, Puffers, Tiles, Fruit";
    private const float FingerDelay = .4f;

    /// <summary>None until its scene is there.</summary>
    public static GamesMenu? Instance => Stage.Current.Scenes.Get<GamesMenu>();

    /// <summary>There is something to play at all.</summary>
    public bool HasGames => gameButtons.Exists(static button => button.LeadsSomewhere);

    public void Show()
    {
        socialLinksBar.Refresh();
        IsActive = true;
        gamesMenuItems.Node.Rect!.OffsetMin = new(-4, socialLinksBar.IsActive ? LinksHeight : 6);
        foreach (var button in gameButtons) button.RefreshLink();
        RefreshEventButtons();
        SetGamesOrder();
        HideGames();
        CheckLockState();
        // Whoever has few games yet came for these, and not for others.
        bool showsOthers = UserData.GamesPressCount > GameAreaItem.CrossProInGamesDelay;
        foreach (var button in gameButtons) button.Node.Active &= button.LeadsSomewhere && (showsOthers || !button.IsCrossPro);
        FitSheet();
        SpeechBubblesController.Instance?.SpeechBubbleVisability(false);
        FingerPanel.Instance?.Hide();
        ShowFirstGame();
    }

    public void Hide()
    {
        IsActive = false;
        FingerPanel.Instance?.Hide();
        BottomMenu.Instance?.OnPopupClose(Node.Name);
    }

    /// <summary>A game begins, and the menu leaves in front of it.</summary>
    public void GiveWay()
    {
        if (IsActive) Get<PopupFrame>()!.Close(front: CommonUIManager.Instance?.Node);
    }

    /// <summary>The player closes the menu, which is a moment for an ad.</summary>
    public void UserHide() => FlowManager.SimpleAdShow(AdFlow.CloseRoom, () =>
    {
        Hide();
        // The ad's veil goes only after this.
        Limelight.WhenFree(static () =>
        {
            if (CommonUIManager.DailyRewardPanel is not { } reward || !reward.ShowIfNeeded()) SpeechBubblesController.Instance?.SpeechBubbleVisability(true);
        });
    });

    /// <summary>The first tile whose name contains a word, or else the menu.</summary>
    public Node GetGameButton(string gameID) => gameButtons.Find(button => IsNamed(button, gameID.ToLowerInvariant()))?.Node ?? Node;

    public GameAreaItem? GetGameButton(GameAreaItem.GameAreaAction action) => gameButtons.Find(button => button.Action == action);

    /// <summary>The player may have left the menu at its other end.</summary>
    public void BringIntoView(Node tile) => gamesMenuItems.Show(tile);

    protected override void OnShow() => RefreshSurroundings();
    protected override void OnHide() => RefreshSurroundings();

    private static void RefreshSurroundings()
    {
        PetMouth.Instance?.RefreshVisibility();
        FlyManager.Instance?.Hide();
        ServiceButtons.Instance?.Refresh();
    }

    // ---- which games, in which order

    /// <summary>The moles announce themselves some days ahead.</summary>
    private void RefreshEventButtons()
    {
        foreach (var button in gameButtons)
            if (IsNamed(button, "hitthemole")) button.Node.Active = HitTheMoleManager.IsActive || HitTheMoleManager.DaysLeftToEventStart > 0;
    }

    /// <summary>From the last name to the first, so that the first one ends up in front.</summary>
    private void SetGamesOrder()
    {
        foreach (string name in NamesFrom("GamesOrder", DEFAULT_ORDER))
            foreach (var button in gameButtons.FindAll(button => IsNamed(button, name)))
                button.Node.SendToBack();
    }

    private void HideGames()
    {
        foreach (string name in NamesFrom("HideGames", ""))
            foreach (var button in gameButtons.FindAll(button => IsNamed(button, name)))
            {
                button.Node.Active = false;
                MinigamesService.Instance.SetMinigameAvailable(button.Action, false);
            }
    }

    private void CheckLockState()
    {
        foreach (var button in gameButtons)
            if (MinigamesService.Instance.IsMinigameAvailable(button.Action, button.RefreshLink) is { } isAvailable) button.Node.Active = isAvailable;
    }

    private static IEnumerable<string> NamesFrom(string key, string fallback) =>
        FirebaseHelper.GetString(key, fallback).Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Reverse().Select(name => name.ToLowerInvariant());

    private static bool IsNamed(GameAreaItem button, string name) => button.Node.Name.Contains(name, StringComparison.OrdinalIgnoreCase);

    /// <summary>Nothing leads a new player away from the first game.</summary>
    private void ShowFirstGame()
    {
        gamesMenuItems.Enabled = UserData.UserPlayedFirstGame;
        if (UserData.UserPlayedFirstGame || gamesGrid.Children.FirstOrDefault(static tile => tile.Active) is not { } first) return;
        FingerPanel.Instance?.Point(first, FingerDelay, FingerPanel.PointType.PointUp);
        gamesMenuItems.Position = System.Numerics.Vector2.One;
    }
}
