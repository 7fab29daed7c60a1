using Wubbix.Minigames;
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>One tile of the games menu: a minigame, or the way to another game of this house.</summary>
public sealed partial class GameAreaItem : Component
{
    /// <summary>The names are also parts of stored and remote keys.</summary>
    public enum GameAreaAction
    {
        Fruit = 1,
        HitTheMole = 50,
        Puffers = 100,
        Memory = 200,
        Zazere = 300,
        Tiles = 320,
        Petjump = 350,
        Muncher = 370,
        Sproingle = 400,
        Plonkit = 500,
        Quibbet = 600,
        Tessivo = 800,
        Zandrel = 900,
    }

    private const string CROSS = "Cross", NEW = "New", NORMAL = "Normal", LOCKED = "Locked", ITEM_SOURCE = "fun";

    private readonly GameAreaAction action;
    private readonly Minigame? game;

    public GameAreaAction Action => action;

    /// <summary>How often the menu is opened before it leads out of the game.</summary>
    public static int CrossProInGamesDelay => FirebaseHelper.GetInt("CrossProInGamesDelay", 2);

    /// <summary>Leads to another game of this house.</summary>
    public bool IsCrossPro => Campaign != CrossCampaign.None && !IsForOthers && CrossPromoCampaigns.Instance.GetLink(Campaign).Length > 0;

    /// <summary>There is something to play behind the tile.</summary>
    public bool LeadsSomewhere => Campaign != CrossCampaign.None ? IsCrossPro
        : action != GameAreaAction.HitTheMole || HitTheMoleManager.IsActive || HitTheMoleManager.DaysLeftToEventStart > 0;

    private bool IsForOthers => Campaign == CrossCampaign.Quibbet && FirebaseHelper.GetBool("QuibbetMtrOnly", false) && !GateManager.IsSenior();

    private CrossCampaign Campaign => Enum.TryParse(action.ToString(), out CrossCampaign campaign) ? campaign : CrossCampaign.None;

    /// <summary>Decides anew whether the tile is locked, new or there at all.</summary>
    public void RefreshLink()
    {
        if (Campaign != CrossCampaign.None) RefreshCampaign();
        else RefreshGame();
    }

    public void OnPress() => Open(ITEM_SOURCE);

    /// <param name="itemSource">Where the player has found the game.</param>
    public void Open(string itemSource)
    {
        FingerPanel.Instance?.Hide();
        if (Campaign != CrossCampaign.None)
        {
            if (IsCrossPro) CrossPromoCampaigns.Instance.OpenCrossLink(Campaign, itemSource);
            return;
        }
        if (!UserData.UserPlayedFirstGame) GooglePlayGamesManager.Instance.UnlockAchievement(Achievements.FIRST_GAME);
        UserData.UserPlayedFirstGame = true;
        if (action == GameAreaAction.HitTheMole) OpenMoles();
        else SleepyPopup.ShowIfNeeded(game!.Open);
    }

    private void OpenMoles()
    {
        if (!HitTheMoleManager.IsActive && HitTheMoleManager.DaysLeftToEventStart is > 0 and var days) InAppMessage.Show($"Event will start in {days} days");
        else HitTheMoleManager.OpenGame();
    }

    private void RefreshCampaign()
    {
        Node.Active = IsCrossPro;
        if (IsCrossPro) animator.Fire(CROSS);
    }

    private void RefreshGame()
    {
        int minLevel = FirebaseHelper.GetInt(action + "MinLevel", 0);
        if (UserData.CurrentLevel >= minLevel - 1)
        {
            animator.Fire(minLevel > 0 && !UserData.GetTutorialDone(action.ToString()) ? NEW : NORMAL);
            return;
        }
        animator.Fire(LOCKED);
        minLevelLabel.Text = minLevel.ToString();
    }
}
