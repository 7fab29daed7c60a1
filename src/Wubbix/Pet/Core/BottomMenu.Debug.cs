/*
 * Gives the bottom menu a minus and a plus button, hidden until ToggleDebugChangers shows them,
 * which change one need by a tenth per press. Which need it is depends on the app state at that
 * moment.
 */
namespace Wubbix.Pet;

/// <summary>Two buttons with which testers fill and empty the need of the open room.</summary>
public sealed partial class BottomMenu
{
    private const float DebugStep = .1f;

    private readonly Node debugChangers;

    public void ToggleDebugChangers() => debugChangers.Active = !debugChangers.Active;

    public void OnDebugChanger(bool plus)
    {
        float change = plus ? DebugStep : -DebugStep;
        // In other states, such as Dress, or without a manager no case matches and the press
        // changes nothing.
        switch (WubbixManager.Instance?.GetAppState())
        {
            case WubbixManager.State.Play: PetStatus.AddHappiness(change); break;
            case WubbixManager.State.Eat: PetStatus.AddFullness(change); break;
            case WubbixManager.State.Wash: PetStatus.AddCleanliness(change); break;
            case WubbixManager.State.Sleep: PetStatus.AddWakefullness(change); break;
        }
    }

    private Node BuildDebugChangers() => new Node("DebugChangers", Rect.Bottom(180, 64).Shift(0, 150))
    {
        PaperButton.Secondary("Minus", Rect.Left(80, 64), "-", () => OnDebugChanger(false)),
        PaperButton.Secondary("Plus", Rect.Right(80, 64), "+", () => OnDebugChanger(true)),
    }.Hidden();
}
