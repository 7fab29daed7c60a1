/*
 * Makes the buttons of the play room and puts them under one full-size node. The constructor
 * builds the holders with their press actions first, then adds marks to two of them through the
 * SideButton inside. Build makes the menu and hangs it beside its buttons, so hiding the menu's
 * node hides them too. What comes from SideButton.Build starts hidden, and OnShow decides what
 * appears.
 */
using Wubbix.Collections;
using Wubbix.Gallery;
using Wubbix.Minigames;

namespace Wubbix.Pet;

/// <summary>The room's buttons.</summary>
public sealed partial class PlayRoomMenu
{
    private const string CTA = "CTA";
    private const float CountdownHeight = 16;

    /// <summary>
    /// Both animators share these moves. Firing CTA, as SetRhythmButton and SetVoiceRepeatButton
    /// do, starts the wiggle, which loops every 3 seconds.
    /// </summary>
    private static readonly Choreography Moves = new Choreography()
        .On(CTA, SideButton.Wiggle);

    private readonly Animator rhythmButtonAnim = new(Moves), voiceButtonAnim = new(Moves);
    private readonly Label htmCountdownText = new(TextStyle.OnJelly with { Steady = true });
    private readonly StickersUIButton stickersButton = StickersUIButton.Build();
    private readonly Node rhythmRVBadge = new("RhythmRVBadge", Rect.Centre(40, 40)) { new Image("marks/play-video") }, htmIconMessage;

    private PlayRoomMenu()
    {
        GamesButtonHolder = SideButton.Build("GamesButtonHolder", SideButton.Place.RightGames, "icons/games", "Games", -5, OnGames);
        CreatorHolder = SideButton.Build("CreatorButtonHolder", SideButton.Place.RightCreator, "icons/mixing-bowl", "Slime", 3, () => SlimeGallery.Instance?.Show());
        LuckyWheelHolder = LuckyWheelUIButton.Build();
        RhythmButtonHolder = SideButton.Build("RhythmButtonHolder", SideButton.Place.LeftRhythm, "icons/note", "Dance", 4, OnRhythmPress, rhythmButtonAnim);
        VoiceRepeatHolder = SideButton.Build("VoiceRepeatHolder", SideButton.Place.LeftVoice, "icons/microphone", "Talk", -4, OnVoiceRecordPressed, voiceButtonAnim);
        // Presses the mole game's own button in the games menu, so this shortcut follows the same
        // rules as that one. Without the menu or that button, nothing happens.
        HTMHolder = SideButton.Build("HTMButtonHolder", SideButton.Place.RightMoles, "minigames/moles/mole", "Moles", 0, () => GamesMenu.Instance?.GetGameButton(GameAreaItem.GameAreaAction.HitTheMole)?.OnPress());
        RhythmButtonHolder.Get<SideButton>()!.Add(rhythmRVBadge);
        htmIconMessage = new("HtmIconMessage", Rect.Centre(26, 26)) { new Paper(PaperStyle.Alert), new Label("!", TextStyle.Small with { Color = Palette.Paper, Weight = 150 }) };
        var moles = HTMHolder.Get<SideButton>()!;
        moles.Add(htmIconMessage);
        // The height is given twice and must agree: the rect draws with it, and Hang uses it to
        // place the piece and make room. While the countdown shows, buttons below move down by 16
        // + 2 * 7 = 30.
        moles.Hang(new("CountdownText", Rect.Centre(110, CountdownHeight)) { htmCountdownText, new Countdown(htmCountdownText, static () => MoleHammer.Instance.UntilRefill) }, CountdownHeight);
    }

    public Node GamesButtonHolder { get; }

    /// <summary>To the kitchen where slime is made.</summary>
    public Node CreatorHolder { get; }

    /// <summary>
    /// ShowFinger tests and points at this holder, while Build puts the button's Node into the
    /// tree.
    /// </summary>
    public Node StickersButtonHolder => stickersButton.Holder;
    public Node LuckyWheelHolder { get; }
    public Node RhythmButtonHolder { get; }
    public Node VoiceRepeatHolder { get; }

    /// <summary>To the moles.</summary>
    public Node HTMHolder { get; }

    public static Node Build()
    {
        var menu = new PlayRoomMenu();
        return new("PlayRoomMenu", Rect.Fill())
        {
            menu, menu.stickersButton.Node, menu.RhythmButtonHolder, menu.VoiceRepeatHolder,
            menu.GamesButtonHolder, menu.CreatorHolder, menu.LuckyWheelHolder, menu.HTMHolder,
        };
    }
}
