/*
 * Lets the player choose one of the newest pictures and hands its path back as a task. Pick asks a
 * new question, shows the popup and starts Fill, which adds a card for each readable picture. A
 * card or the close button ends in Choose, which answers and hides the list; OnDisable clears the
 * cards and answers null if nobody has yet.
 */
using SkiaSharp;

namespace Wubbix.Challenges;

/// <summary>The newest pictures in the player's own folder, for a device that can't ask for a file.</summary>
public sealed class PicturePicker : Panel
{
    /// <summary>
    /// Three cards of 138 with two gaps of 16 take 446 of the 480 that Build gives the list.
    /// Changing one of these numbers means checking that sum.
    /// </summary>
    private const int Most = 60, Columns = 3;
    private const float Side = 138, Gap = 16;

    private readonly Node grid = new("Grid", Rect.Top(0)) { new Grid(Side, Side) { Columns = Columns, Spacing = new(Gap, Gap), FitsHeight = true, Align = new(.5f, 1), Padding = new(0, 14) } };
    private TaskCompletionSource<string?> answer = new();

    public static Node Build()
    {
        var picker = new PicturePicker();
        var look = new PopupLook("Your pictures", 330, 760) { RibbonWidth = 370, PetMood = "eager" };
        var list = new Node("List", look.At(300, 382, 480, 632)) { new ScrollView(picker.grid), new Mask { Radius = 24 }, picker.grid };
        return PopupFrame.Build("PicturePicker", look, picker, list, PaperButton.Close(look.At(540, 8, 62, 62), () => picker.Choose(null))).Hidden();
    }

    /// <summary>Whether there is anything to choose from.</summary>
    public static bool HasPictures => Find().Any();

    /// <summary>Whether the player's pictures are there, but not for the game.</summary>
    public static bool IsForbidden
    {
        get
        {
            // A missing folder isn't a forbidden one, so the game then tells where to put a
            // picture instead of asking for access.
            if (Stage.Current.Platform.PicturesFolder is not { } folder || !Directory.Exists(folder)) return false;
            try
            {
                // Looking for a first entry makes the system open the folder, and a refusal
                // throws. An empty folder counts as allowed. Find can't tell this, as it passes
                // over folders it may not open.
                _ = Directory.EnumerateFileSystemEntries(folder).Any();
                return false;
            }
            catch (UnauthorizedAccessException)
            {
                return true;
            }
        }
    }

    /// <summary>None when the player has closed the list.</summary>
    public Task<string?> Pick()
    {
        // A completion source takes only one result, so each question needs a new one, in place
        // before a card can answer it.
        answer = new();
        Show();
        Run(Fill());
        return answer.Task;
    }

    /// <summary>Nobody waits for a list that has gone.</summary>
    protected override void OnDisable()
    {
        // Loops over a copy, since destroying a card may change the children.
        foreach (var picture in grid.Children.ToArray()) picture.Destroy();
        answer.TrySetResult(null);
    }

    private void Choose(string? path)
    {
        // Answer first, then hide: the first result wins, and OnDisable would otherwise put its
        // null before the chosen path.
        answer.TrySetResult(path);
        Hide();
    }

    /// <summary>Pictures are read beside the frames, one after the other.</summary>
    private IEnumerator<Wait> Fill()
    {
        // The list of files is fixed before the first wait; a picture saved later shows up at the
        // next Pick. Unreadable files count towards the 60 as well.
        foreach (string path in Find().Take(Most).ToArray())
        {
            var reading = Task.Run(() => ReadSmall(path));
            while (!reading.IsCompleted) yield return Wait.Frame;
            if (reading.Result is not { } small) continue;
            var photo = new Photo(radius: 20);
            photo.Show(small);
            small.Dispose();
            var card = new Node("Picture", Rect.Centre(Side, Side)) { photo, new Button(() => Choose(path)), new ButtonSound() };
            grid.Add(card);
            card.Play(Motions.SlapOn);
        }
    }

    /// <summary>
    /// Runs off the main thread. Read shrinks the picture to at most 1024 a side, and the crop to
    /// 276, twice the card's side; the larger bitmap is freed here.
    /// </summary>
    private static SKBitmap? ReadSmall(string path)
    {
        using var picture = PictureFitting.Read(path);
        return picture is null ? null : TextureScaler.CropAndScale(picture, 2 * (int)Side, 2 * (int)Side);
    }

    private static IEnumerable<string> Find()
    {
        // Goes two levels of folders deep and, by the default of these options, leaves out hidden
        // and system files. Below, Directory.Exists drops a null folder, and DistinctBy keeps a
        // file from coming twice when one folder lies within the other.
        var search = new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = 2, IgnoreInaccessible = true };
        return new[] { Stage.Current.Platform.PicturesFolder, PictureFolder.Place }.Distinct().Where(Directory.Exists)
            .SelectMany(folder => new DirectoryInfo(folder!).EnumerateFiles("*", search))
            .Where(static file => PictureFitting.FileType.Endings.Contains(file.Extension.TrimStart('.').ToLowerInvariant()))
            .DistinctBy(static file => file.FullName).OrderByDescending(static file => file.LastWriteTimeUtc).Select(static file => file.FullName);
    }
}
