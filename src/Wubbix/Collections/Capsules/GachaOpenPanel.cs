namespace Wubbix.Collections;

/// <summary>Opens the player's capsules.</summary>
public sealed partial class GachaOpenPanel : Component
{
    /// <param name="sourceOwner">What the player pressed, if anything.</param>
    /// <param name="closeAction">Called when the prizes have been taken.</param>
    public static void Show(GachaSource source, Node? sourceOwner, Action closeAction) => closeAction();
}
