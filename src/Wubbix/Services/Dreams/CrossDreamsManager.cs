/*
 * Chooses a game for the sleeping pet's dream, shows it in the drifting cloud and opens it on a
 * tap. StartNewCrossDream places the node, draws a dream and starts the animation; the dream ends
 * when the clip runs out or when StopCrossDream cuts it short with smoke. IsActive is shared with
 * MovingDream, which sets and clears it along with its clip, and it keeps a second dream from
 * starting over the first.
 */
using Wubbix.Minigames;
using Wubbix.Pet;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Services;

/// <summary>What the sleeping pet dreams of: a game that a tap on the dream opens.</summary>
public sealed partial class CrossDreamsManager : Component
{
    private const string ItemSource = "crossDream", DefaultItems = "Petjump, Memory, Muncher, Zazere, Puffers, Tiles, Fruits";

    private CrossDreamData dream;

    /// <summary>None until the pet's bed is there.</summary>
    public static CrossDreamsManager? Instance => Stage.Current.Scenes.Get<CrossDreamsManager>();

    public bool IsActive { get; internal set; }

    /// <summary>
    /// 0 turns dreams off, 2 keeps to the promoted games, 3 to the others, 4 to a remote list; any
    /// other number allows all known ones.
    /// </summary>
    private static int Mode => FirebaseHelper.GetInt("CrossDreamMode", 1);

    /// <summary>Leads to another game of this house.</summary>
    public static bool IsCrossPromo(GameAreaAction action) =>
        action is GameAreaAction.Sproingle or GameAreaAction.Plonkit or GameAreaAction.Quibbet or GameAreaAction.Tessivo or GameAreaAction.Zandrel;

    public void StartNewCrossDream()
    {
        if (Mode == 0 || IsActive) return;
        // Measured anew for each dream, as a banner can come and go: an inset of 60 units puts the
        // node at 364 - 30 = 334.
        StayOverHead();
        _movingDream.Node.Active = IsActive = true;
        SetRandomDream();
        _movingDream.StartRandomMovingAnimation();
    }

    /// <summary>The pet wakes up, and the dream goes up in smoke.</summary>
    public void StopCrossDream()
    {
        // The smoke comes first, because the lines below clear IsActive and switch off the node,
        // which this test reads.
        if (IsActive && _movingDream.Node.ActiveInScene) LeaveSmoke();
        _movingDream.SetEnabled(false);
        _movingDream.Node.Active = false;
    }

    public void SetRandomDream()
    {
        dream = GetValidCrossDream();
        _dreamImage.Name = dream.Picture;
        _dreamFront.Name = IsCrossPromo(dream.GameAreaAction) ? null : dream.Picture + "-front";
        _itemTitle.Text = dream.LabelName;
        _movingDream.AdIcon.Active = IsCrossPromo(dream.GameAreaAction);
    }

    public CrossDreamData GetValidCrossDream()
    {
        // A game also passes when the menu or its button is missing; only a button that leads
        // nowhere or a plain false from the service rules it out.
        CrossDreamData[] known = [.. Dreams.Where(IsKnown)];
        CrossDreamData[] fitting = [.. Mode switch
        {
            2 => known.Where(static dream => IsCrossPromo(dream.GameAreaAction)),
            3 => known.Where(static dream => !IsCrossPromo(dream.GameAreaAction)),
            4 => known.Where(IsWished),
            _ => known,
        }];
        // Falls back from the mode's choice to the known games and then to the whole list, which
        // has fixed entries, so Draw never gets an empty array, on which it would fail.
        return Draw(fitting.Length > 0 ? fitting : known.Length > 0 ? known : Dreams);
    }

    public void OnCrossDreamPressed()
    {
        AppManager.AnalyticsEvent("CrossDreamPressed", new() { ["Item"] = dream.GameAreaAction.ToString() });
        GamesMenu.Instance?.GetGameButton(dream.GameAreaAction)?.Open(ItemSource);
    }

    protected override void OnStart() => SetRandomDream();

    protected override void OnDisable() => StopCrossDream();

    /// <summary>Nobody dreams of a game that the board of games doesn't show yet.</summary>
    private static bool IsKnown(CrossDreamData dream) =>
        GamesMenu.Instance?.GetGameButton(dream.GameAreaAction) is not { LeadsSomewhere: false }
        && MinigamesService.Instance.IsMinigameAvailable(dream.GameAreaAction, static () => { }) != false;

    private static bool IsWished(CrossDreamData dream) =>
        FirebaseHelper.GetString("CrossDreamItems", DefaultItems).Split(',', StringSplitOptions.TrimEntries).Contains(dream.GameAreaAction.ToString());

    private CrossDreamData Draw(CrossDreamData[] dreams) => dreams[Stage.Random.Next(dreams.Length)];

    /// <summary>A banner lifts the room, but not the pet.</summary>
    private void StayOverHead() =>
        Node.Rect!.Position = new(0, AboveMiddle - ScreenInsets.Bottom(ignoreBanner: false) * ScreenInsets.UnitsPerPixel(Node) / 2);

    private void LeaveSmoke()
    {
        wakeUpSmoke.Position = _movingDream.Node.Position;
        wakeUpSmoke.Active = true;
        wakeUpSmoke.Play(Puff);
    }
}
