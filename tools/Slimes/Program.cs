/*
 * Sets up a stage with a main camera and one Slimer, reads the table, empties both output folders
 * and then handles slime after slime. Each record is saved, applied to the shared Slimer and
 * photographed after a second of stage time. The list is written last.
 */
using SkiaSharp;
using Slimes;
using Wubbix.Slime;

// Writes the built-in slimes with their icons and the list of them, from the table assets/data/slimes.json.
const string assets = "assets";
if (!Directory.Exists(assets))
{
    Console.Error.WriteLine("Run this in the folder of the game.");
    return 1;
}

using var host = new QuietHost();
var slimer = new Slimer();
host.Stage.Scenes.Lasting.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true, Size = SlimeScene.CameraSize } });
host.Stage.Scenes.Lasting.Add(new Node("Slime") { slimer });
host.Step();

// Reading comes before deleting, so a faulty table throws while the old files are still there.
var table = SlimeTable.Read(Path.Combine(assets, "data/slimes.json"));
string slimes = Directory.CreateDirectory(Path.Combine(assets, SlimeStorage.SlimePath)).FullName;
string icons = Directory.CreateDirectory(Path.Combine(assets, SlimeStorage.IconPath)).FullName;
foreach (string old in Directory.GetFiles(slimes).Concat(Directory.GetFiles(icons))) File.Delete(old);
foreach (var (name, record) in table.Slimes)
{
    SlimeStorage.SaveSlimeData(Path.Combine(slimes, name + ".slm"), record);
    // Internal slimes get a data file but no icon.
    if (SlimeStorage.IsSlimeInternal(name)) continue;
    // Seeds anew for each slime, so its random numbers don't depend on the slimes before it.
    host.Stage.Random = new Random(1);
    record.Apply(slimer, default, keepDecos: false);
    host.StepSeconds(1);
    using var icon = slimer.RenderSlimeIcon();
    using var picture = icon.Encode(SKEncodedImageFormat.Jpeg, 90);
    File.WriteAllBytes(Path.Combine(icons, name + ".jpg"), picture.ToArray());
}
File.WriteAllText(Path.Combine(assets, "SlimeList.txt"), table.List);
Console.WriteLine($"{table.Slimes.Count} slimes written.");
return 0;
