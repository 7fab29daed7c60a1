/*
 * Builds the gift wrapping panel and moves it through its three steps: box colour, ribbon colour,
 * sending. ShowOpenBox puts everything back to an open box with the jar falling in; the first
 * "Next" runs CloseBox, which drops the lid and shows the ribbon colours, and the second goes to
 * the sending step. ShowStep is the one place that switches the three sub-panels. The clips, the
 * waits in CloseBox and the pet's reactions run side by side and meet only because their times
 * agree, so a changed time has to be changed on both sides.
 */
namespace Wubbix.Gallery;

/// <summary>The slime's jar falls into a box on the pet's head; paper and ribbon are picked below.</summary>
public sealed partial class GiftCreator
{
    /// <summary>
    /// ShowStep hands the numeric value to GiftSteps, so the order here is the order of the steps
    /// shown: 0, 1, 2.
    /// </summary>
    private enum Step { Box, Ribbon, Send }

    // On the drawing board.
    private const float HillTop = 728, SheetTop = 948, SheetHeight = 800;

    /// <summary>The open box is smaller: the jar and the lid need room above it.</summary>
    private const float OpenSize = .78f;

    /// <summary>
    /// Each time builds on the one before: the pet is there at .34 s, the jar lands at .34 + .35 =
    /// .69 s, and the lid comes at .69 + .3 = .99 s. A longer fall therefore delays the lid as
    /// well.
    /// </summary>
    private const float JarWidth = 306, JarHeight = 262, PetIsThere = .34f, JarFalls = .35f, JarLands = PetIsThere + JarFalls, LidComes = JarLands + .3f;

    private static readonly PaperStyle Sheet = new(static sheet =>
        sheet.Cut(Engine.Sheet.Round(sheet.Width, sheet.Height, 38), new Cut(Palette.Cream, Palette.Sand) { Edge = 8 }.Floating(6)));

    /// <summary>
    /// The jar waits unseen 900 above its place until PetIsThere, falls until JarLands, then is
    /// squashed wide and flat for .07 s and springs back to its own shape.
    /// </summary>
    private static readonly Clip JarDrops = new Clip()
        .Opacity(0, 0).Opacity(PetIsThere, 1, Ease.Hold).Y(0, 900).Y(PetIsThere, 900).Y(JarLands, 0, EaseFunc.QuadraticEaseIn).ScaleX(JarLands, .94f).ScaleY(JarLands, 1.06f)
        .ScaleX(JarLands + .07f, 1.08f).ScaleY(JarLands + .07f, .9f).ScaleX(JarLands + .24f, 1).ScaleY(JarLands + .24f, 1);

    /// <summary>
    /// Starts to give at JarLands, the moment the jar arrives: the height goes from .78 to .94 *
    /// .78 = .73 and back. The width is left alone.
    /// </summary>
    private static readonly Clip BoxGives = new Clip().ScaleY(JarLands, OpenSize).ScaleY(JarLands + .08f, .94f * OpenSize).ScaleY(JarLands + .26f, OpenSize, EaseFunc.BackEaseOut);

    /// <summary>
    /// The lid arrives by LidComes + .3 and sways from there on. The sway ends with the same height
    /// and turn it began with, 214 and 6, so the loop has no jump.
    /// </summary>
    private static readonly Clip LidHovers = new Clip()
        .Opacity(0, 0).Opacity(LidComes, 1, Ease.Hold).Y(0, 700).Y(LidComes, 700).Y(LidComes + .3f, 214, EaseFunc.BackEaseOut).Turn(0, 20).Turn(LidComes, 20).Turn(LidComes + .3f, 6)
        .Y(LidComes + 1.2f, 226, EaseFunc.SineEaseInOut).Turn(LidComes + 1.2f, 3, EaseFunc.SineEaseInOut)
        .Y(LidComes + 2.1f, 214, EaseFunc.SineEaseInOut).Turn(LidComes + 2.1f, 6, EaseFunc.SineEaseInOut).Loop(LidComes + .3f);

    private static readonly Clip JarSinks = new Clip().Y(.16f, -150, EaseFunc.QuadraticEaseIn).ThenHide();

    /// <summary>
    /// Lifts the lid a little, then brings it down onto the box at .28 s; what follows is the
    /// squash and rebound. CloseBox waits the same .28 s before the slap is heard.
    /// </summary>
    private static readonly Clip LidDrops = new Clip()
        .Opacity(0, 1).Y(.1f, 240, EaseFunc.SineEaseOut).Y(.28f, 0, EaseFunc.QuadraticEaseIn).Turn(.28f, 0)
        .ScaleY(.28f, 1).ScaleY(.35f, .84f).ScaleY(.5f, 1.08f).ScaleY(.62f, 1);

    /// <summary>
    /// Holds the open size until .3 s, just after the lid has landed, and reaches full size at .55
    /// s.
    /// </summary>
    private static readonly Clip BoxGrows = new Clip().Scale(.3f, OpenSize).Scale(.55f, 1, EaseFunc.BackEaseOut);

    private readonly GiftStage stage = new(new(0xFFFFC0A8), new(0xFFFFD6C4), HillTop, faceDown: 166, faceSize: .66f);
    private readonly GiftSteps steps = new(Rect.OnBoard(300, 172, 320, 80));
    private readonly GiftColors boxColors, ribbonColors;
    private readonly JarView jar = new();
    private readonly Label credits = new(new TextStyle(22) { Weight = 150, Align = TextAlign.Left });
    private readonly Node canisterHolder, boxColorPanel, ribbonColorPanel, giftSharePanel, boxColorNextButton, ribbonColorNextButton, shareReward, shareSave;

    private GiftCreator()
    {
        stage.Pet.HasMouth = false;
        canisterHolder = new("CanisterHolder", Rect.Centre(JarWidth, JarHeight / 1.19f).Shift(0, 262)) { jar };
        stage.Box.Inside.Add(canisterHolder);
        boxColors = new("BoxColors", PlaceColors(), OnChangeBoxColor);
        ribbonColors = new("RibbonColors", PlaceColors(), OnChangeRibbonColor);
        boxColorNextButton = PaperButton.Primary("BoxColorNextButton", PlaceButton(), "Next", OnChangeBoxColorNext);
        ribbonColorNextButton = PaperButton.Primary("RibbonColorNextButton", PlaceButton(), "Next", OnChangeRibbonColorNext);
        boxColorPanel = new("BoxColorPanel", Rect.Fill()) { BuildTitle("Choose Box", 32), boxColors.Node, boxColorNextButton };
        ribbonColorPanel = new("RibbonColorPanel", Rect.Fill()) { BuildTitle("Choose Ribbon", 32), ribbonColors.Node, ribbonColorNextButton };
        shareReward = new("GiftSharePanel1", OnSheet(240, 200, 40))
        {
            new Row(8) { Align = new(.5f, .5f) }, new Node("Credit", Rect.Centre(44, 44)) { new Image("marks/credit") }, new Node("Amount", Rect.Centre(10, 40)) { credits, new FitText(credits) },
        };
        shareSave = PaperButton.Quiet("ShareSave", OnSheet(304, 250, 58), "Keep a picture", OnSavePicture);
        giftSharePanel = new("GiftSharePanel", Rect.Fill())
        {
            BuildTitle("All wrapped up!", 42), new Node("Question", OnSheet(76, 400, 26)) { new Label("Who gets your slime?", new TextStyle(15) { Weight = 125 }) },
            PaperButton.Primary("ShareButton", OnSheet(160, 320, 92), "Send it!", () => OnShare("Desktop")), shareReward, shareSave,
        };
    }

    public static Node Build()
    {
        var creator = new GiftCreator();
        return new("GiftCreatePanel", Rect.Fill())
        {
            creator, new ModalPanel(), creator.stage.Node, creator.steps.Node,
            new Node("ColorPanel", Rect.OnBoard(300, SheetTop + SheetHeight / 2, 578, SheetHeight)) { new Paper(Sheet), creator.boxColorPanel, creator.ribbonColorPanel, creator.giftSharePanel },
            PaperButton.Close(Rect.At(System.Numerics.Vector2.One, 66, 66).PivotAt(.5f, .5f).Shift(-48, -66), creator.OnCancel),
        };
    }

    private void ShowOpenBox()
    {
        (stage.Box.BoxColor, stage.Box.RibbonColor) = (Palette.Tomato, Palette.Paper);
        boxColors.Clear();
        ribbonColors.Clear();
        // A "Next" comes only with a picked colour, so no step can be left without a choice and
        // the link carries colours that the player has tapped.
        boxColorNextButton.Active = ribbonColorNextButton.Active = false;
        jar.Slime = slime.Name;
        stage.Tag.Text = "";
        stage.Box.Node.Scale = OpenSize;
        canisterHolder.Active = true;
        canisterHolder.Play(JarDrops);
        stage.Box.Node.Play(BoxGives);
        stage.Box.Lid.Play(LidHovers);
        ShowStep(Step.Box);
        // Given the same JarLands as the clips, so that the pet's reaction fits the landing.
        Run(stage.Land(JarLands, "joy", "content"));
    }

    private IEnumerator<Wait> CloseBox()
    {
        ShowStep(Step.Ribbon);
        canisterHolder.Play(JarSinks);
        stage.Box.Lid.Play(LidDrops);
        stage.Box.Node.Play(BoxGrows);
        yield return Wait.Seconds(.28f);
        AudioManager.Instance.Play("StickerSlap");
        stage.Pet.Dip();
        // .28 + .27 = .55 s, when BoxGrows has reached full size; only then does the tag get its
        // text.
        yield return Wait.Seconds(.27f);
        ShowTag();
    }

    private void ShowTag()
    {
        stage.Tag.Text = slime.Label;
        if (stage.Tag.Node.Active) stage.Tag.Swing();
    }

    /// <summary>
    /// Exactly one of the three panels is active afterwards. The first two steps need no more than
    /// that; the sending step also refreshes the reward, the picture button, the pet's mood and the
    /// tag.
    /// </summary>
    private void ShowStep(Step step)
    {
        steps.Show((int)step);
        boxColorPanel.Active = step == Step.Box;
        ribbonColorPanel.Active = step == Step.Ribbon;
        giftSharePanel.Active = step == Step.Send;
        if (step != Step.Send) return;
        credits.Text = $"+{giftCreditCoins}";
        // Asked anew each time the step is shown, since it depends on the clock and on what was
        // already paid. PostShareGiftHandler asks again before it pays.
        shareReward.Active = EligibleForCoins();
        shareSave.Active = true;
        stage.Pet.Mood = "joy";
        ShowTag();
        AudioManager.Instance.Play("Complete");
    }

    /// <summary>
    /// Only the first pick makes the button appear; trying out further colours doesn't replay its
    /// entrance.
    /// </summary>
    private static void ShowNext(Node button)
    {
        if (!button.Active) button.Appear();
    }

    private static Node BuildTitle(string text, float down) => new("Title", OnSheet(down, 460, 30)) { new Label(text, new TextStyle(20) { Weight = 145 }) };
    /// <summary>
    /// OnSheet wants the middle, so half the height is added: 60 + 148 / 2 = 134 puts the upper
    /// edge 60 below the sheet's.
    /// </summary>
    private static Rect PlaceColors() => OnSheet(60 + GiftColors.Height / 2, GiftColors.Width, GiftColors.Height);
    /// <summary>
    /// With its middle at 276 and a height of 84 the button starts at 234, which is 26 below the
    /// colours' end at 208.
    /// </summary>
    private static Rect PlaceButton() => OnSheet(276, 270, 84);

    /// <param name="down">From the sheet's upper edge to the middle.</param>
    private static Rect OnSheet(float down, float width, float height) => Rect.Top(width, height).PivotAt(.5f, .5f).Shift(0, -down);
}
