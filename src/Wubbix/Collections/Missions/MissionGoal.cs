/*
 * Answers two questions about a kind of mission: can it be done now, and how does the player get
 * there. IsReachable tests what each kind needs, such as a room's menu, a feature, a remote
 * setting or a second unlocked element to change to; a kind without a case of its own is reachable
 * only through a game in the menu that carries it. Go takes the same kinds and opens the place or
 * guides the player to a room, and most ways end in PointAt, which sets the finger on the next
 * thing to press. Nothing is stored here: both look at the live menus each time.
 */
using Wubbix.Minigames;
using Wubbix.Pet;
using static Wubbix.Pet.WubbixManager;

namespace Wubbix.Collections;

/// <summary>Where in the game a mission is done: whether the player has got that far, and the way there.</summary>
public static class MissionGoal
{
    /// <summary>Seconds until a room stands, after the player has come in.</summary>
    private const float UntilRoomStands = 1;

    private const float FingerDelay = .1f;

    /// <summary>The game that a mission is about; none for the others.</summary>
    private static Minigame? GameOf(MissionType type) => MinigameTable.InMenu.FirstOrDefault(game => game.Tile!.Mission == type);

    /// <summary>The player can do it today.</summary>
    public static bool IsReachable(MissionType type) => type switch
    {
        MissionType.Login or MissionType.EatFood or MissionType.BuyFood or MissionType.Customize => true,
        MissionType.Play or MissionType.Play5 => GamesMenu.Instance is { HasGames: true },
        MissionType.Record => AudioDetection.Instance is not null && FirebaseHelper.GetInt("VoiceRepeatMode", 0) == 1 && Has(PimboFeatureType.Microphone),
        MissionType.Dance => RhythmGame.Instance is not null && PlayRoomMenu.RhythmMode > 0 && UserData.RhythmCount > 0,
        MissionType.ChangeDeco => HasChoice(CreateData.Instance.Decos),
        MissionType.ChangeAccessory => HasChoice(CreateData.Instance.PetAccessories),
        MissionType.ChangeColor => HasChoice(CreateData.Instance.ProtoColors),
        MissionType.ChangeProto => HasChoice(CreateData.Instance.Protos),
        MissionType.UseBlender => Has(PimboFeatureType.Blender),
        MissionType.CheckID => PetIDHandler.IsActive,
        MissionType.GetSticker => StickersCreateData.IsStickersActivated && StickersCreateData.Instance.HasStickersToComplete(),
        _ => GameOf(type) is { } game && IsInMenu(game),
    };

    /// <summary>Leads the player there and points at what comes next.</summary>
    public static void Go(MissionType type)
    {
        Limelight.Follow();
        switch (type)
        {
            // A login mission has no place to lead to, so a call with it is a mistake of the
            // caller and is only logged.
            case MissionType.Login: Log.Error("Login should be Completed, Go should not be available"); break;
            case MissionType.Play or MissionType.Play5: PlayRoomMenu.Instance?.OnGames(); break;
            case MissionType.Record: AudioDetection.Instance?.StartMinigame(); break;
            case MissionType.Dance: RhythmGame.Instance?.StartGame(); break;
            case MissionType.Customize: Guide.To(State.Dress); break;
            case MissionType.ChangeDeco: ShowTab("deco"); break;
            case MissionType.ChangeAccessory: ShowTab("accessory"); break;
            case MissionType.ChangeColor: ShowTab("color"); break;
            case MissionType.ChangeProto: ShowTab("slime"); break;
            case MissionType.EatFood: ShowInKitchen(static room => room.DraggableFood.Node); break;
            // The target is handed over as a function, so the icon is looked up when the finger is
            // about to point, not when the journey starts. Find must succeed in the kitchen by
            // then.
            case MissionType.BuyFood: ShowInKitchen(static room => room.Node.Find("FoodStoreIcon")!); break;
            case MissionType.UseBlender: ShowInKitchen(static _ => BlenderEngine.Instance!.ButtonIcon.Node); break;
            case MissionType.CheckID: PointAt(PetIDHandler.Instance?.IconHolder, hideAfterAnyTouch: true); break;
            case MissionType.GetSticker: ShowStickers(); break;
            default: ShowGame(type); break;
        }
    }

    private static bool Has(PimboFeatureType feature) => PimboFeatureService.Instance.IsFeatureAvailable(feature);

    /// <summary>There is something else to change to.</summary>
    private static bool HasChoice(IEnumerable<CreateElement> elements) => elements.Count(static element => !element.IsLockedInAlbum) > 1;

    /// <summary>
    /// Both have to agree: the tile must exist and lead somewhere, and the service must call its
    /// game available.
    /// </summary>
    private static bool IsInMenu(Minigame game) =>
        GamesMenu.Instance?.GetGameButton(game.Tile!.Action) is { LeadsSomewhere: true } tile
        && MinigamesService.Instance.IsMinigameAvailable(tile.Action, static () => { }) == true;

    /// <summary>
    /// The tab is looked up inside the callback, so it is the one of the dress room as it is when
    /// the callback runs. Without a menu or tab, PointAt gets null and no finger appears.
    /// </summary>
    private static void ShowTab(string tab) => Guide.To(State.Dress, () => PointAt(DressRoomMenu.Instance?.GetTab(tab)));

    private static void ShowInKitchen(Func<EatRoomMenu, Node> target)
    {
        if (EatRoomMenu.Instance is not { } room) return;
        // In the open kitchen the finger comes right away. From elsewhere the guide leads there
        // first, and Show waits UntilRoomStands, one second, so that it doesn't point into a room
        // that is still arriving.
        if (room.IsActive) Show();
        else Guide.To(State.Eat, () => GameUtils.DelayedActionInvoke(room, Show, UntilRoomStands));

        void Show() => PointAt(target(room), hideAfterAnyTouch: true);
    }

    private static void ShowStickers()
    {
        if (PlayRoomMenu.Instance is not { } room) return;
        if (room.IsActive) PointAt(room.StickersButtonHolder, hideAfterAnyTouch: true, FingerPanel.PointType.PointDown);
        else Guide.To(State.Play, () => PointAt(room.StickersButtonHolder, hideAfterAnyTouch: true));
    }

    private static void ShowGame(MissionType type)
    {
        // A kind that no game carries, or a menu that isn't there, ends the call before the games
        // are opened.
        if (GameOf(type) is not { } game || GamesMenu.Instance is not { } menu) return;
        PlayRoomMenu.Instance?.OnGames();
        var tile = menu.GetGameButton(game.Tile!.Name);
        // The tile is brought into view before the finger points, as it may lie outside the
        // visible part of the menu.
        menu.BringIntoView(tile);
        PointAt(tile);
    }

    private static void PointAt(Node? target, bool hideAfterAnyTouch = false, FingerPanel.PointType type = FingerPanel.PointType.PointUp)
    {
        // Accepts null so that callers can pass a place that may not exist: then nothing is
        // pointed at and nothing fails.
        if (target is not null) FingerPanel.Instance?.Point(target, FingerDelay, type, hideAfterAnyTouch: hideAfterAnyTouch);
    }
}
