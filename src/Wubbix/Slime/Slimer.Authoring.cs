using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>For those who make the built-in slimes.</summary>
public partial class Slimer
{
    /// <summary>Keeps the live slime as a built-in one under its name.</summary>
    public void OnSave()
    {
        AppManager.CrashlyticsLog("Saving slime");
        if (string.IsNullOrWhiteSpace(SlimeName)) return;
        if (RenderQuality != RenderQuality.High)
        {
            Log.Error("Saving only allowed when RENDER_QUALITY == RenderQuality.High");
            return;
        }
        SlimeStorage.Save(SlimeStorage.GetAssetFname(SlimeName), this);
        SlimeGalleryBasic.Instance.ListBuiltIn(SlimeName);
    }

    /// <summary>Takes back what has been changed since the slime was saved.</summary>
    public void OnLoad()
    {
        AppManager.CrashlyticsLog("Loading slime");
        if (!string.IsNullOrWhiteSpace(SlimeName)) ChangeSlime(SlimeName);
    }
}
