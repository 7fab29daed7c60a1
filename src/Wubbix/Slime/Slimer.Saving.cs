using SkiaSharp;
using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>The live slime among the player's own.</summary>
public partial class Slimer
{
    private const int IconSide = 256;
    private const float IconView = 2.6f; // half the height of what an icon shows

    private sealed class Newest
    {
        public string SlimeID = "";
    }

    /// <summary>The slime that was saved last, until somebody has pointed it out to the player.</summary>
    public static string NewlyCreatedSlimeID
    {
        get => Stage.Current.One<Newest>().SlimeID;
        set => Stage.Current.One<Newest>().SlimeID = value;
    }

    /// <summary>22 letters, digits, "-" and "_".</summary>
    public static string CreateSlimeUUID() => GameUtils.Base64UriSafeEncode(Guid.NewGuid().ToByteArray());

    /// <exception cref="IOException">It couldn't be saved.</exception>
    /// <exception cref="UnauthorizedAccessException">It may not be saved.</exception>
    public void InitSlimeAndSave(bool createUUID, bool isLocal, bool isQuest, string namePrefix)
    {
        if (createUUID) SlimeUUID = CreateSlimeUUID();
        SlimeName = SlimeStorage.CreateUserFname(SlimeUUID, isLocal, isQuest, DisplayLabel, CanisterID, namePrefix);
        string path = SlimeStorage.GetPersistentFname(SlimeName);
        // First, so that a killed game leaves no jar that looks empty.
        SaveIcon(SlimeStorage.GetPersistentIconFname(SlimeName));
        try
        {
            SlimeStorage.Save(path, this);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ReportUnsaved("SaveSlime", e, path);
            throw;
        }
        NewlyCreatedSlimeID = SlimeUUID;
        SlimeGalleryBasic.Instance.CreateSlimeList();
        Log.Message("Saved slime to: " + path);
    }

    /// <returns>False when its file can't be deleted.</returns>
    public bool DeleteSlime(SlimeUIElement element)
    {
        try
        {
            File.Delete(SlimeStorage.GetPersistentFname(element.Name));
            File.Delete(SlimeStorage.GetPersistentIconFname(element.Name));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, "A slime's file can't be deleted. See whether the data folder is write-protected.");
            return false;
        }
        finally
        {
            SlimeGalleryBasic.Instance.CreateSlimeList();
        }
    }

    public void OnDeleteDisabled() => InAppMessage.Show(Translations.Translate("DeleteDisabled", "This slime can't be deleted."));

    public SKImage? GetSlimeIconTexture() =>
        SlimeStorage.IsSlimeInternal(SlimeName) ? null : SlimeGalleryBasic.Instance.GetSlimeImage(SlimeName);

    /// <summary>The middle of the slime with all that floats in it.</summary>
    public SKImage RenderSlimeIcon(int squareSize = IconSide)
    {
        using var surface = SKSurface.Create(new SKImageInfo(squareSize, squareSize));
        var canvas = surface.Canvas;
        canvas.Translate(squareSize / 2f, squareSize / 2f);
        canvas.Scale(squareSize / 2f / IconView);
        DrawBody(canvas);
        DrawEndless(canvas, drawGloss ??= DrawGloss);
        decoLayer.Draw(canvas, opacity: 1);
        return surface.Snapshot();
    }

    /// <summary>A slime without an icon is still a slime.</summary>
    private void SaveIcon(string path)
    {
        try
        {
            using var icon = RenderSlimeIcon();
            using var file = icon.Encode(SKEncodedImageFormat.Jpeg, 90);
            SafeFile.Write(path, file.ToArray());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ReportUnsaved("SaveIcon", e, path);
        }
    }

    private void ReportUnsaved(string location, Exception e, string path) => AppManager.AnalyticsEvent("ErrorIO", new()
    {
        ["location"] = location, ["message"] = e.Message, ["fname"] = SlimeName, ["path"] = path,
    });
}
