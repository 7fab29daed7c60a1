/*
 * Plays both ends of a gift. Send starts a game in the friend's folder, saves a comet slime there,
 * shares it and returns the copied text; Open brings the link from that text to a game in the
 * receiver's folder. What one game leaves for the next lies in its folder, so disposing a game and
 * starting another with the same folder acts as a restart. Further tests spoil the link, or set it
 * between other characters, and check what GiftLink and the receiver make of it.
 */
using Wubbix.Gallery;
using Wubbix.Pet;
using Wubbix.Slime;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Gallery;

public sealed class GiftTests : IDisposable
{
    /// <summary>
    /// Two folders stand for two players, so a gift has to travel in the link and cannot be found
    /// on the disk they share.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("gifts").FullName, friendsFolder = Directory.CreateTempSubdirectory("friend").FullName;

    public void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        Directory.Delete(friendsFolder, recursive: true);
    }

    private static GiftReceiver Receiver => GiftReceiver.Instance!;
    /// <summary>
    /// Read from the disk at each use. A game from WithOldFriend starts with no such file, so a
    /// single one is the received gift.
    /// </summary>
    private static string[] Files => [.. Directory.EnumerateFiles(SlimeStorage.GetPersistentFilePath(), "*.slm")];

    [Fact]
    public void A_gift_arrives_at_a_friend_once_with_its_name_and_gems()
    {
        // Blank, ampersand and plus have a meaning in a query string, so the name comes back whole
        // only if it is escaped and unescaped.
        string message = Send("a b&c+d");
        using (var game = StartedGame.WithOldFriend(folder))
        {
            int before = Economics.Instance.Credits;
            game.Stage.Platform.Clipboard.Copy(message);
            game.Stage.Keys.Press(Key.Paste);
            game.StepSeconds(2);
            game.Tap(Receiver.MainPanel.Find("OpenButton")!);
            game.StepSeconds(3);
            // The second tap follows at once; the gain of 400 below shows that it pays nothing
            // more.
            game.Tap(Receiver.MainPanel.Find("CanisterHolder")!);
            game.Tap(Receiver.MainPanel.Find("CanisterHolder")!);
            game.StepSeconds(1);
            game.Tap(Receiver.MainPanel.Find("PlayButton")!);
            game.StepSeconds(1);
            var gift = Assert.Single(SlimeGalleryBasic.Instance.Shelves, shelf => shelf.Title == "Gifts from Friends").Slimes.Single();
            Assert.Equal("a b&c+d", gift.Label);
            Assert.Equal(gift.Name, WubbixManager.CurrentSlime);
            Assert.Equal(before + 400, Economics.Instance.Credits);
            Assert.False(Receiver.IsActive || WubbixManager.IsCovered || AppManager.IsBusy);
            Assert.Empty(game.Errors);
        }
        using (var game = StartedGame.WithOldFriend(folder))
        {
            int before = Economics.Instance.Credits;
            Open(game, GiftLink.Find(message));
            Assert.Single(Files);
            Assert.Equal(before, Economics.Instance.Credits);
            Assert.False(Receiver.IsActive);
            // A received slime is not local. Deleting it leaves the next game with a gift that was
            // taken before but has no file.
            Slimer.Instance!.DeleteSlime(SlimeGalleryBasic.Instance.SlimeListElems.Find(static slime => !slime.IsLocal));
        }
        using (var game = StartedGame.WithOldFriend(folder))
        {
            int before = Economics.Instance.Credits;
            Open(game, GiftLink.Find(message));
            // The deleted slime may come back from its link, hence one file again, but its gems
            // are not paid a second time.
            Receiver.OnOpenCan();
            Assert.Single(Files);
            Assert.Equal(before, Economics.Instance.Credits);
        }
    }

    /// <summary>The slime is a file of its own and on disk a moment before the gems.</summary>
    [Fact]
    public void Gems_that_a_killed_game_has_lost_come_when_the_gift_is_opened_again()
    {
        string link = GiftLink.Find(Send("Mia"));
        using (var game = StartedGame.WithOldFriend(folder)) Open(game, link);
        // GetFiles does not go into subfolders, so just the files that lie directly in the folder
        // are lost.
        foreach (string file in Directory.GetFiles(folder)) File.Delete(file);
        for (int i = 0; i < 2; i++)
        {
            using var game = StartedGame.WithOldFriend(folder);
            Open(game, link);
            // The credits begin at zero after the deletion, so the first turn must pay 400 and the
            // second must leave it at 400. Open is enough for that; the canister is not touched.
            Assert.Equal(400, Economics.Instance.Credits);
            Assert.Equal(i == 0, Receiver.IsActive);
            Assert.Single(Files);
        }
        // The sender opens the link of their own gift and gains nothing.
        using (var friends = StartedGame.WithOldFriend(friendsFolder))
        {
            int before = Economics.Instance.Credits;
            Open(friends, link);
            Assert.Equal(before, Economics.Instance.Credits);
        }
    }

    [Fact]
    public void The_back_button_goes_past_an_offer_once_it_can_be_read()
    {
        using var game = StartedGame.WithOldFriend(folder);
        GiftTipPanel.Instance!.Show(SlimeGalleryBasic.Instance.SlimeListElems[0]);
        // The first press comes .8 seconds after Show and is ignored, the second at 1.7 seconds
        // closes the panel.
        foreach (bool isStillThere in (bool[])[true, false])
        {
            game.StepSeconds(.8f);
            game.Stage.Keys.Press(Key.Back);
            game.StepSeconds(.1f);
            Assert.Equal(isStillThere, GiftTipPanel.Instance.Node.Active);
        }
        Assert.Equal(0, game.Count("GiftCreateInit"));
    }

    [Fact]
    public void What_is_no_sound_gift_writes_nothing_and_the_pet_stays_itself()
    {
        string link = GiftLink.Find(Send("Evil"));
        // Skips the three characters of "&d=" and takes the rest, which works because d is the
        // last parameter of the link.
        string payload = link[(link.IndexOf("&d=", StringComparison.Ordinal) + 3)..];
        using var game = StartedGame.WithOldFriend(folder);
        string look = Slimer.Instance!.SlimeName;
        // Wrong versions, colours and payloads, each made from a good link. Replace returns its
        // text unchanged when it finds nothing, so the link from Send must contain v=4.0.0 and
        // imv=2.80, or a case would test the good link. The 64 << 20 zero bytes, 67,108,864 of
        // them, pack into a far shorter payload and show their size on unpacking.
        string[] links =
        [
            "https://somewhere.example/", "https://somewhere.example/?v=4.0.0", link.Replace("v=4.0.0", "v=2.0.9"), link.Replace("v=4.0.0", "v=4.0.1"), link.Replace("imv=2.80", "imv=99.1"),
            link.Replace("imv=2.80", "imv=99999999999999"), link.Replace("&cb=", "&cb=ZZ"), link.Replace(payload, ""), link.Replace(payload, payload[..(payload.Length / 2)]), link.Replace(payload, "../../x"),
            link.Replace(payload, Pack(new byte[64 << 20])), link.Replace(payload, Pack(WithUuid("../../../outside"))), link.Replace(payload, Pack(WithUuid(""))), link.Replace(payload, Pack(WithUuid(new string('a', 200)))),
            link.Replace(payload, Pack(Comet(static slime => slime.SlimeMat1!.Name = ""))),
        ];
        foreach (string bad in links)
        {
            Open(game, bad);
            Assert.False(Receiver.IsActive, bad[..Math.Min(bad.Length, 120)]);
            Assert.Equal(look, Slimer.Instance.SlimeName);
        }
        Assert.Empty(Files);
        Assert.False(AppManager.IsBusy || WubbixManager.IsCovered);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("A gift:\n", "\nBye")]
    [InlineData("<", ">")]
    [InlineData("Look (", "), a slime")]
    [InlineData("\"", "\"")]
    [InlineData("", ".")]
    [InlineData("\u200B", "\u2060")]
    public void A_link_is_found_whatever_stands_beside_it(string before, string after)
    {
        // Has an escaped blank and the characters - and _ of URI-safe Base64, so cutting off what
        // stands beside the link must not cut these.
        const string Link = "https://slimes.example/?v=4.0.0&imv=2.80&t=gift&l=a%20b&cb=FF0000&cr=00FF00&d=Ab-9_x";
        Assert.Equal(Link, GiftLink.Find(before + Link + after));
    }

    [Theory]
    [InlineData("2.80.1")]
    [InlineData("3.0")]
    public void Only_the_first_two_numbers_of_a_version_count(string needed)
    {
        string link = GiftLink.Find(Send("New")).Replace("imv=2.80", "imv=" + needed);
        using var game = StartedGame.WithOldFriend(folder);
        Assert.Equal("New", GiftLink.Read(link).Label);
    }

    /// <returns>What the friend has copied.</returns>
    private string Send(string label)
    {
        using var game = StartedGame.WithOldFriend(friendsFolder, ("CreditsGift", "50"), ("CreditsGiftMode", "1"));
        var slimer = Slimer.Instance!;
        slimer.ChangeSlime("comet");
        slimer.DisplayLabel = label;
        // Has to come before GiftCreator.Init, which gets the slime by the UUID that is created
        // here.
        slimer.InitSlimeAndSave(createUUID: true, isLocal: true, isQuest: false, namePrefix: "");
        int before = Economics.Instance.Credits;
        Assert.True(GiftCreator.Instance!.Init(SlimeGalleryBasic.Instance.GetSlimeUIFromUuid(slimer.SlimeUUID)));
        game.StepSeconds(1);
        // A cancelled share pays nothing, and of the two completed ones that follow just one pays
        // the 50 from the preferences.
        GiftCreator.Instance.PostShareGiftHandler("Cancel:Desktop");
        Assert.Equal(before, Economics.Instance.Credits);
        GiftCreator.Instance.OnShare("Desktop");
        GiftCreator.Instance.OnShare("Desktop");
        Assert.Equal(before + 50, Economics.Instance.Credits);
        return game.Stage.Platform.Clipboard.Text;
    }

    private static void Open(StartedGame game, string link)
    {
        Game.Bring(link);
        game.StepSeconds(.3f);
        // Called for refused links too, where it must have no effect.
        Receiver.OnOpenGiftClick();
        game.StepSeconds(.3f);
    }

    private static byte[] WithUuid(string uuid) => Comet(slime => slime.SlimeUUID = uuid);

    /// <summary>
    /// Saves a changed comet and reads the bytes back, so that the result has the format of a real
    /// slime file and differs in one value. It needs a running game for the data folder, and the
    /// name has no .slm ending, so Files does not count it.
    /// </summary>
    private static byte[] Comet(Action<SlimeData> change)
    {
        string path = Path.Combine(Stage.Current.DataFolder, "bad");
        var record = SlimeStorage.GetSlimeData("comet");
        change(record);
        SlimeStorage.SaveSlimeData(path, record);
        return File.ReadAllBytes(path);
    }

    private static string Pack(byte[] file)
    {
        using var packed = new MemoryStream();
        // The inner using must end before ToArray, since DeflateStream writes its last bytes on
        // disposal. It closes the MemoryStream as well, but ToArray still works on a closed one.
        using (var deflate = new System.IO.Compression.DeflateStream(packed, System.IO.Compression.CompressionLevel.Fastest)) deflate.Write(file);
        return GameUtils.Base64UriSafeEncode(packed.ToArray());
    }
}
