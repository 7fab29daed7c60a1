
namespace Wubbix.Gallery;

/// <summary>The jars of the gallery, painted beside the frames. Those that were asked for last come first: they are in view.</summary>
public sealed class JarPictures : IDisposable
{
    private const int AtOnce = 3, MostWanted = 24, MostKept = 120;

    /// <summary>A jar may stand on its shelf and, larger, in a popup before it: one picture serves both.</summary>
    private const float MostShrunk = 2;

    private readonly JarPrinter[] printers = new JarPrinter[AtOnce];
    private readonly JarPrinter patientPrinter;
    private readonly Dictionary<string, JarPicture> pictures = [];
    private readonly List<string> wanted = [];
    private bool isPrinting;
    private float scale;

    public JarPictures()
    {
        var faces = Stage.Current.One<FaceScript>();
        for (int i = 0; i < AtOnce; i++) printers[i] = new(faces);
        patientPrinter = new(faces);
    }

    public static JarPictures Instance => Stage.Current.One<JarPictures>();

    /// <summary>None as long as it isn't ready; one of another scale stands in for it.</summary>
    /// <param name="scale">Pixels for a unit of the jar's drawing.</param>
    public JarPicture? Of(string slime, float scale)
    {
        var kept = pictures.GetValueOrDefault(slime);
        if (kept is not null) kept.LastUse = Stage.Current.Clock.Frame;
        if (kept is not null && kept.Scale > .99f * scale && kept.Scale < MostShrunk * scale) return kept;
        this.scale = scale;
        if (Stage.Current.Pictures.IsPatient) return Keep(slime, patientPrinter.Print(slime, scale));
        if (wanted.Contains(slime)) return kept;
        if (wanted.Count >= MostWanted) wanted.RemoveAt(0);
        wanted.Add(slime);
        if (!isPrinting) _ = PrintWanted();
        return kept;
    }

    public void Dispose()
    {
        foreach (var picture in pictures.Values) picture.Image.Dispose();
    }

    private async Task PrintWanted()
    {
        isPrinting = true;
        try
        {
            // Whoever draws now still needs the pictures that will be replaced.
            await Task.Yield();
            while (wanted.Count > 0) await PrintNext([.. wanted.TakeLast(AtOnce)]);
        }
        catch (Exception e)
        {
            // Whoever still shows an empty jar asks again in the next frame.
            Log.Warning($"A slime can't be painted into its jar yet.\n{e}");
            wanted.Clear();
        }
        finally
        {
            isPrinting = false;
        }
    }

    private async Task PrintNext(string[] next)
    {
        float size = scale;
        var ready = await Task.WhenAll(next.Select((slime, i) => Task.Run(() => printers[i].Print(slime, size))));
        foreach (var (slime, picture) in next.Zip(ready))
        {
            wanted.Remove(slime);
            Keep(slime, picture);
        }
    }

    private JarPicture Keep(string slime, JarPicture picture)
    {
        if (pictures.Count >= MostKept) LetGoOfOldest();
        if (pictures.Remove(slime, out var old)) old.Image.Dispose();
        picture.LastUse = Stage.Current.Clock.Frame;
        return pictures[slime] = picture;
    }

    private void LetGoOfOldest()
    {
        foreach (var (slime, picture) in pictures.OrderBy(static kept => kept.Value.LastUse).Take(MostKept / 4).ToList())
        {
            pictures.Remove(slime);
            picture.Image.Dispose();
        }
    }
}
