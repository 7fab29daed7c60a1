/*
 * Times a flush of preferences in which 10 of 2000 stored keys have changed, in a database made
 * for this run and deleted after it.
 */
namespace Bench;

internal static class PreferencesFlush
{
    private const int Keys = 2000;
    private const int ChangedKeys = 10;

    public static void Measure()
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        using (var preferences = new Preferences(Path.Combine(folder, "preferences.db")))
        {
            for (int i = 0; i < Keys; i++)
                preferences.SetText("key" + i, "value");
            preferences.Flush();

            int round = 0;
            double median = Figure.MedianMilliseconds(500, () =>
            {
                round++;
                // The offsets end at 9 * 211 = 1899, below 2000, so the ten keys differ.
                for (int i = 0; i < ChangedKeys; i++)
                    preferences.SetInt("key" + (round * 37 + i * 211) % Keys, round);
                preferences.Flush();
            });
            Figure.Print("preferences-flush", median, "ms");
        }
        Directory.Delete(folder, recursive: true);
    }
}
