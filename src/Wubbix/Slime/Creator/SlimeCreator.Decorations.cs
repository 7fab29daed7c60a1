/*
 * Holds the choice of a decoration from the tap on its card to the start of stirring. A card with
 * materials opens the colour drawer and waits for OnCreateChildColorDone; one without them, or the
 * empty choice, calls it at once. The piece is already put on the slime as a preview while colours
 * and letters are picked, so cancelling has to take it off again. The recipe fields gathered here
 * are written to the recipe when the scattering begins.
 */
namespace Wubbix.Slime;

/// <summary>The player chooses a decoration with its colours and letters.</summary>
public sealed partial class SlimeCreator
{
    private const int MostLetters = 3;
    private const int DecoFrames = 300;

    /// <summary>
    /// Empty means no decoration; the scattering step tests for this.
    /// </summary>
    private string createChild = "";
    private CreateElementDeco? selectedDecoElement;
    private CreateElementDecoColor? selectedDecoColor;
    private string recipeDecoName = "", recipeDecoColor = "", recipeDecoColorReal = "", recipeDecoLetters = "";

    private bool InLettersDeco => selectedDecoElement?.Name == LETTERS;

    public void OnCreateChildren(CreateElementButton button)
    {
        if (!HandleElementClick(button)) return;
        selectedDecoElement = button.Deco!;
        // Cleared so that a colour from an earlier choice can't dye or recolour a decoration that
        // offers none.
        selectedDecoColor = null;
        createChild = selectedDecoElement.IsNone ? "" : selectedDecoElement.Name;
        if (createChild.Length > 0)
        {
            SlimeStorage.GetDecoration(createChild).ApplyChildrenTemp(Slimer);
            if (Slimer.CurDeco is { ChildMaterials.Length: > 0 } deco)
            {
                ShowColors(deco);
                return;
            }
        }
        // Another finger may have tapped a decoration just before.
        else OnCancelChildColor();
        OnCreateChildColorDone();
    }

    private void ShowColors(DecoElement deco)
    {
        panel.DecoColors.Show(deco, selectedDecoElement!.ChildSingleColor, InLettersDeco, selectedDecoElement.ChildAutoColor);
        recipeDecoName = createChild;
        recipeDecoLetters = "";
        if (InLettersDeco)
        {
            panel.DecoColors.LetterInput.Text = "";
            SetLetterText(Slimer.UsualLetters);
        }
        // Preselects a colour, so that confirming without a tap still has one. It goes past
        // OnChangeChildColor, which would play the tap sound.
        Select(panel.DecoColors.DefaultButton);
    }

    public void OnChangeChildColor(CreateElementButton button)
    {
        AudioManager.Instance.Play("ElemSelect");
        Select(button);
    }

    private void Select(CreateElementButton button)
    {
        panel.DecoColors.Select(button);
        selectedDecoColor = button.DecoColor!;
        (recipeDecoColor, recipeDecoColorReal) = (selectedDecoColor.Name, selectedDecoColor.Hex);
        panel.DecoColors.Tray.Blend(selectedDecoColor.Colors);
    }

    /// <summary>Drops only the decoration that isn't confirmed yet.</summary>
    public void OnCancelChildColor()
    {
        panel.DecoColors.Close();
        // The count exceeds the index only while a preview lies at the current index. At index 1,
        // two entries lose the second; a single one is the confirmed first decoration and stays.
        if (Slimer.DecoData.Count > Slimer.CurrentDecoIndex) Slimer.DecoData.RemoveAt(Slimer.DecoData.Count - 1);
    }

    public void OnCreateChildColorDone()
    {
        SetState(State.ChildrenStir);
        // Three cases: the default colour on a piece that allows it follows the slime, the default
        // on other pieces leaves them as they are, and another colour dyes them. With no colour
        // selected, neither this nor the dyeing applies.
        bool isAutoColor = selectedDecoColor is { DefaultColor: true } && selectedDecoElement is { ChildAutoColor: true };
        if (selectedDecoColor is { DefaultColor: false }) Slimer.CurDeco?.Dye(selectedDecoColor.Colors);
        if (InLettersDeco && Slimer.CurDeco is { } deco)
        {
            deco.Letters = recipeDecoLetters;
            AppManager.AnalyticsEvent("LettersDeco", new() { ["letters"] = recipeDecoLetters, ["decoIndex"] = Slimer.CurrentDecoIndex.ToString() });
        }
        // The frame count is cut to a whole number: a factor of .5 gives 150 frames.
        Run(CreateChildObjectsWithAnimation((int)(DecoFrames * StirDurationFactor), isAutoColor, selectedDecoElement is { ChildOverrideSound: true }));
    }

    // ---- letters

    /// <summary>The player writes them anew.</summary>
    public void ShowLetterInput()
    {
        panel.DecoColors.LetterInput.Text = "";
        SetLetterText("");
        panel.DecoColors.LetterInput.Focus();
    }

    /// <param name="ended">The player has finished writing.</param>
    public void OnLettersChange(bool ended)
    {
        var input = panel.DecoColors.LetterInput;
        string text = GameUtils.RemoveEmojis(input.Text);
        // Only a finished empty text gets the usual letters; while the player is still writing,
        // the field may be empty.
        if (ended && text.Length == 0) text = Slimer.UsualLetters;
        // Counts whole characters as they are seen, so a letter with combining marks is one of the
        // three and isn't cut apart.
        text = Shorten(text, MostLetters);
        if (input.Text != text) input.Text = text;
        SetLetterText(text);
    }

    /// <summary>
    /// Keeps the letters in display order for the recipe and the decoration, and shows them on the
    /// tray one to a piece. Pieces left over are emptied, or they would keep old letters: "AB" on
    /// three pieces gives A, B and nothing.
    /// </summary>
    private void SetLetterText(string letters)
    {
        recipeDecoLetters = RightToLeft.InDisplayOrder(letters);
        string[] single = GameUtils.LettersOf(recipeDecoLetters);
        var pieces = panel.DecoColors.Tray.Pieces;
        for (int i = 0; i < pieces.Length; i++)
            pieces[i].Letter = i < single.Length ? single[i] : "";
    }
}
