using Wubbix.Slime;

namespace Wubbix.Pet;

public static class SlimeChanger
{
    /// <summary>Takes all decorations out of the pet, for good.</summary>
    public static void ResetDeco()
    {
        if (Slimer.Instance is { } slimer)
        {
            slimer.ClearChildren(alsoExternal: false);
            slimer.DecoData = [];
            slimer.CurrentDecoIndex = 0;
        }
        WubbixManager.CurrentDeco = WubbixManager.CurrentDeco2 = CreateElement.NONE;
    }
}
