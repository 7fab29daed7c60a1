/*
 * Lays a switch over each piece while the debug mode is on. SetPage calls SetDebugState, and a
 * press changes the stored status and calls SetPage again, so picture, count and switches are all
 * read anew.
 */
namespace Wubbix.Collections;

/// <summary>For the debug menu: every piece gets a switch that sticks it on or takes it away.</summary>
public sealed partial class StickerPuzzlePanel
{
    private Node? debugButtons;

    private void SetDebugState(bool isDebug)
    {
        // Built at the first need and then kept; a player without debug mode never gets these
        // nodes.
        if (isDebug && debugButtons is null) Node.Add(debugButtons = BuildDebugButtons());
        if (debugButtons is null) return;
        debugButtons.Active = isDebug;
        foreach (var place in StickerProgressData.GetPieces(Page!)) ShowDebugStatus(place);
    }

    private Node BuildDebugButtons()
    {
        var buttons = new Node("Debug", Rect.Fill());
        for (int i = 0; i < pieces.Length; i++)
        {
            // The loop has a single i for all lambdas, so each needs its own copy. Place is read
            // at the press and thus belongs to the page shown then.
            int piece = i;
            buttons.Add(PaperButton.Quiet("Switch", PieceArea(i / Cols, i % Cols), "", () => DebugSwitchStickerStatus(pieces[piece].Place!.Value)));
        }
        foreach (var button in buttons.Children) button.Scale = .5f;
        return buttons;
    }

    private void DebugSwitchStickerStatus(StickerPlace place)
    {
        if (place.Status == PieceStatus.COMPLETED)
        {
            StickerProgressData.ResetPiece(place.Page.Name, place.Row, place.Col);
        }
        else
        {
            StickerProgressData.SetPieceComplete(place.Page.Name, place.Row, place.Col);
            // This piece may have been the one that the next page was waiting for.
            StickersBook.TryOpenNewPage();
        }
        SetPage(place.Page);
    }

    /// <summary>Says what a press does.</summary>
    private void ShowDebugStatus(StickerPlace place) =>
        debugButtons!.Children[place.Row * Cols + place.Col].GetBelow<Label>()!.Text = place.Status == PieceStatus.COMPLETED ? "OFF" : "ON";
}
