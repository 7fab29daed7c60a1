/*
 * Takes one picture or a strip of pictures of each exhibit, on a new stand every time. TakeAll
 * drives the work: Take puts the exhibit up and photographs it, then the picture renews the
 * approved one, is kept in the folder, or both, as the wish says. Keep also compares with the
 * approved picture and gathers the names that differ for Report. The result joins logged errors
 * and differences into one answer.
 */
using SkiaSharp;

namespace Screens;

/// <summary>Puts up exhibits one after the other and keeps their pictures as files.</summary>
sealed class Photographer(Wish wish)
{
    /// <summary>
    /// Milliseconds before a single picture, unless the wish says otherwise. A strip starts without
    /// this wait.
    /// </summary>
    private const int StillAfter = 1000;

    private readonly List<(string Name, SKImage Picture)> taken = [];
    private readonly List<string> changed = [];

    /// <returns>False when something can't be put up, doesn't work, or doesn't look as approved.</returns>
    public bool TakeAll(List<Exhibit> exhibits)
    {
        if (wish.Folder is { } folder) Directory.CreateDirectory(folder);
        bool isSound = true;
        foreach (var exhibit in exhibits)
        {
            using var stand = new Stand(wish.Size.Width, wish.Size.Height);
            var picture = Take(exhibit, stand);
            // Read after Take, which logs what it catches and returns null. A failure does not
            // stop the exhibits that follow.
            isSound &= !stand.HasFailed;
            if (stand.HasFailed) Console.Error.WriteLine($"{exhibit.Name} has logged an error.");
            if (picture is null) continue;
            if (wish.IsApproval) exhibit.Approved.Renew(picture);
            if (wish.Folder is not null) Keep(exhibit, picture);
        }
        // A sheet of one picture would only repeat it.
        if (taken.Count > 1) Save(ContactSheet.Of(taken), "all");
        if (changed.Count > 0) Report();
        return isSound && changed.Count == 0;
    }

    private void Keep(Exhibit exhibit, SKImage picture)
    {
        taken.Add((exhibit.Name, picture));
        Save(picture, exhibit.Name);
        // Compares only for a sample and only where an approved picture exists; an exhibit without
        // one counts as unchanged.
        if (!wish.IsSample || !exhibit.Approved.Exists || exhibit.Approved.Shows(picture)) return;
        changed.Add(exhibit.Name);
        Save(exhibit.Approved.Beside(picture), exhibit.Name + ".changed");
    }

    private void Report() => Console.Error.WriteLine($"""
        Some screens don't look as approved: {wish.Folder}/*.changed.png show them before and after.
        If they should look so from now on: dotnet run --project tests/Screens -- --approve {string.Join(' ', changed)}
        """);

    private SKImage? Take(Exhibit exhibit, Stand stand)
    {
        try
        {
            exhibit.PutUp(stand);
            // One step before any wait, so that even a strip starting at zero shows the exhibit
            // after an update.
            stand.Step();
            if (wish.Strip > 0) return TakeStrip(stand);
            stand.Wait((wish.After ?? StillAfter) / 1000f);
            return stand.TakePicture();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{exhibit.Name} can't be put up.");
            return null;
        }
    }

    private SKImage TakeStrip(Stand stand)
    {
        const int gap = 8;
        var (width, height) = wish.Size;
        // The last picture has no gap after it: three pictures of width 600 need 3 * 608 - 8 =
        // 1816.
        using var surface = SKSurface.Create(new SKImageInfo(wish.Strip * (width + gap) - gap, height));
        surface.Canvas.Clear(SKColors.White);
        stand.Wait((wish.After ?? 0) / 1000f);
        for (int i = 0; i < wish.Strip; i++)
        {
            // No wait before the first picture, so a strip of n pictures spans n - 1 intervals.
            if (i > 0) stand.Wait(wish.Every / 1000f);
            using var picture = stand.TakePicture();
            surface.Canvas.DrawImage(picture, i * (width + gap), 0, SKSamplingOptions.Default);
        }
        return surface.Snapshot();
    }

    private void Save(SKImage picture, string name)
    {
        // The folder can't be null here: Keep is called only with a folder, and only Keep fills
        // the list behind the contact sheet.
        string path = Path.Combine(wish.Folder!, name + ".png");
        using var file = File.Create(path);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        data.SaveTo(file);
        Console.WriteLine(path);
    }
}
