/*
 * Checks that slime records survive the way to disk and back, and that damaged or harmful ones are
 * refused. The constructor gives each test a fresh host, camera and live slime. Fixtures are
 * either copied by Keep into the persistent folder, where SlimeStorage finds them by name, or read
 * straight into memory by Fixture. Written saves a record and returns its bytes, so a test can
 * spoil the record or the bytes and read them again. Values makes two records comparable as text.
 * The file header takes 11 bytes, the last three of them the version, and the record follows.
 */
using System.Formats.Nrbf;
using System.Runtime.Serialization;
using System.Text.Json;
using Wubbix.Slime;

namespace Wubbix.Tests.Slime;

/// <summary>Slime files. Those in the folder Files were written by the runtime's own old formatter.</summary>
public sealed class SlimeStorageTests : IDisposable
{
    private readonly QuietHost host = new(600, 1300);
    private readonly Slimer slimer = new();

    public SlimeStorageTests()
    {
        // Keep and several tests write here with plain File calls, which create no folders, so the
        // folder has to exist before they run.
        Directory.CreateDirectory(SlimeStorage.GetPersistentFilePath());
        host.Stage.Scenes.Lasting.Add(new Node("MainCamera", 0, 0, -10) { new Camera { IsMain = true } });
        host.Stage.Scenes.Lasting.Add(new Node("Slime") { slimer });
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void AFileWrittenElsewhereLoadsAndIsWrittenBackWhole()
    {
        Keep("guest", "written-elsewhere.slm");
        var guest = SlimeStorage.GetSlimeData("guest");

        Assert.Equal(("AbC-123_x", SpecialEffect.LightPulse, FlipProtectionLevel.Med, VibrationType.Medium), (guest.SlimeUUID, guest.SpecialEffect, guest.FlipProtectionLevel, guest.VibrationStart));
        Assert.Equal(("pot", 32, "WUB"), (guest.CanisterID, guest.ChildCount, guest.DecoData![0].Letters));
        // Four names come back although the child material checked next is null. A null in the
        // list would fail in this Select, so GetAllMaterials must leave empty slots out.
        Assert.Equal("butter letter letter heart", string.Join(' ', guest.GetAllMaterials().Select(material => material.MainTx)));
        Assert.Null(guest.DecoData[0].ChildMaterials![1]);
        Assert.Equal(["FF96ACFF"], guest.RecipeData!.DecoColorsReal);
        // A null beside a real text shows that gaps in a list of strings survive writing, too; the
        // comparison by Values below would reveal a lost or shifted entry.
        guest.RecipeData.DecoLetters = [null!, "WUB"];

        byte[] first = Written(guest);
        Assert.Equal(Values(guest), Values(SlimeStorage.CreateSlimeDataFromBytes(first, "guest")));
        // Eight fixed bytes and then the version 04 00 00 make up the 11 bytes in front of the
        // record.
        Assert.Equal("0908000106070002040000", Convert.ToHexString(first[..11]));
        // The framework's own decoder reads what follows the header, so the result doesn't rest on
        // SlimeStorage understanding its own output. The class name and the number of members
        // belong to the format: a member added or dropped changes the 57.
        var root = NrbfDecoder.DecodeClassRecord(new MemoryStream(first[11..]));
        Assert.Equal(("SlimeData", 57), (root.TypeName.FullName, root.MemberNames.Count()));
    }

    [Fact]
    public void TheLiveSlimeComesBackAsItWasSaved()
    {
        Keep("guest", "written-elsewhere.slm");
        SlimeStorage.Load("guest", slimer, default, keepDecos: false);
        // The name UserTexture marks a picture that comes from no asset, so the pixels themselves
        // must travel in the file. The odd width of 4 is what is looked for after loading.
        slimer.Material!.MainTx = SlimeStorage.UserTexture;
        slimer.Material.MainTexture = new SkiaSharp.SKBitmap(4, 4);
        SlimeStorage.Save(SlimeStorage.GetPersistentFname("own"), slimer);
        var own = SlimeStorage.GetSlimeData("own");
        Assert.Equal((slimer.PhysicsSpeed, slimer.RefractionLevel, 2, "pot"), (own.PhysicsSpeed, own.RefractionLevel, own.DecoData!.Count, own.CanisterID));
        Assert.Equal(("ButterStart", .2f), (own.AudioStart!.ClipName, own.AudioStart.Volume));

        own.Apply(slimer, default, keepDecos: false);
        Assert.Equal(4, slimer.Material!.MainTexture!.Width);
        // Applying a record and taking a new one from the live slime must give the same values; a
        // member that is saved but not applied, or applied but not saved, shows up here.
        var again = new SlimeData(slimer);
        own.SlimeMat1!.UserTexturePng = again.SlimeMat1!.UserTexturePng = null; // equal pixels can be packed in two ways
        Assert.Equal(Values(own), Values(again));
    }

    [Fact]
    public void AnOldSlimeOfThePlayerIsGivenAnIdentifierOnceAndKeepsItsVersion()
    {
        Keep("oldie", "from-1-9-9.slm");
        // The file has no identifier, so the first read makes one. Three reads can agree only if
        // that first one also stores it in the file.
        string?[] identifiers = [.. Enumerable.Range(0, 3).Select(_ => SlimeStorage.GetSlimeData("oldie").SlimeUUID)];
        Assert.Equal(22, identifiers[0]!.Length);
        Assert.Single(identifiers.Distinct());

        var oldie = SlimeStorage.GetSlimeData("oldie");
        // Read after the identifier was stored: the rewritten file still has to carry 1.9.9 in its
        // header, because later reads choose their conversions by that version.
        Assert.Equal([1, 9, 9], File.ReadAllBytes(SlimeStorage.GetPersistentFname("oldie"))[8..11]);
        var deco = Assert.Single(oldie.DecoData!);
        Assert.Equal(("oldie", "paper", 30, .5f), (deco.DecoName, deco.ChildObject, deco.ChildCount, deco.ChildScale));
        Assert.Equal(("dc", .188f, "bubble-start", 1f), (oldie.CanisterID, oldie.AudioStart!.Volume, oldie.AudioBubble!.ClipName, oldie.VibrationMoveDistance));
        Assert.All(oldie.GetAllMaterials(), material => Assert.True(material is { IsSpecularHighlight: true, IsReflection: false }));

        // With an empty name there is no file to write an identifier back to, and the record keeps
        // an empty one.
        Assert.Equal("", SlimeStorage.CreateSlimeDataFromBytes(Fixture("from-1-9-9.slm"), name: "").SlimeUUID);
    }

    /// <summary>
    /// Old records have a single light and a hue in place of LightData and an override colour, and
    /// the version decides what is converted. At 1.0.0 the light becomes a point light although the
    /// record says directional; at 1.5.0 the stored type counts; from 1.6.0 no light is made. The
    /// hue is still converted at 1.6.0 but not at 1.7.0, which leaves green at 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, LightKind.Point, .5f)]
    [InlineData(1, 5, 0, LightKind.Directional, .5f)]
    [InlineData(1, 6, 0, null, .5f)]
    [InlineData(1, 7, 0, null, 0f)]
    public void TheFirstSlimesKeepTheirOneLightAndTheirHue(byte major, byte minor, byte patch, LightKind? light, float brightest)
    {
        var record = SlimeStorage.CreateSlimeDataFromBytes(Fixture("written-elsewhere.slm"), "guest");
        (record.Version, record.LightData) = ([major, minor, patch], null);
        (record.LightType, record.LightIntensity, record.TextureHue) = (LightKind.Directional, 2, 1 / 3f);
        // The conversion happens on reading, so the altered record has to go through bytes once. A
        // hue of 1/3 is pure green, which is why the green channel is the one checked.
        record = SlimeStorage.CreateSlimeDataFromBytes(Written(record), "guest");
        Assert.Equal(light, record.LightData?.LightType);
        Assert.Equal(light is null ? null : 2f, record.LightData?.LightIntensity);
        Assert.Equal(brightest, record.TextureOverrideColor.G);
    }

    [Fact]
    public void AGiftHoldsTheWholeFileInLettersFitForALink()
    {
        Keep("guest", "written-elsewhere.slm");
        string payload = SlimeStorage.GetBase64CompressedSlimeData("guest");
        // Plain Base64 also uses plus, slash and the equals sign, which have meanings of their own
        // in a link; this alphabet has none of them.
        Assert.Matches("^[A-Za-z0-9_-]+$", payload);
        SlimeStorage.CreateSlimeFromBase64Compressed(payload, slimer);
        Assert.Equal("AbC-123_x", slimer.SlimeUUID);
        Assert.Throws<FileNotFoundException>(() => SlimeStorage.GetBase64CompressedSlimeData("nobody"));
    }

    [Fact]
    public void AGiftThatNeedsSomethingMissingIsRefusedAndOtherSlimesAreNot()
    {
        Keep("guest", "written-elsewhere.slm");
        var record = SlimeStorage.GetSlimeData("guest");
        // The record stays well formed and only names a texture that doesn't exist here, so it can
        // be saved and packed without complaint.
        record.SlimeMat1!.MainTx = "from-the-future";
        SlimeStorage.SaveSlimeData(SlimeStorage.GetPersistentFname("guest"), record);

        string payload = SlimeStorage.GetBase64CompressedSlimeData("guest");
        (string uuid, float speed) = (slimer.SlimeUUID, slimer.PhysicsSpeed);
        var error = Assert.Throws<MissingSlimeElementException>(() => SlimeStorage.CreateSlimeFromBase64Compressed(payload, slimer));
        // The refusal must come before anything is applied: identifier and speed are those noted
        // before the attempt.
        Assert.Equal((uuid, speed), (slimer.SlimeUUID, slimer.PhysicsSpeed));
        Assert.Equal("Missing Texture: from-the-future", error.Message);
        // The same record loaded from the player's own file must not throw; only the way through a
        // gift is strict about missing elements.
        SlimeStorage.Load("guest", slimer, default, keepDecos: false);
    }

    /// <summary>
    /// Each entry pairs a description for the test report with a change that spoils one member of
    /// an otherwise good record.
    /// </summary>
    public static TheoryData<string, Action<SlimeData>> HarmfulSlimes => new()
    {
        { "a way to another folder", slime => slime.SlimeUUID = "../../notes" },
        { "a body beyond all bounds", slime => slime.FingerRadius = float.PositiveInfinity },
        { "no number", slime => slime.SlimeMat1!.Color.R = float.NaN },
        { "a million pieces", slime => slime.DecoData![0].ChildCount = 1_000_000 },
        { "a decoration that is missing", slime => slime.DecoData!.Insert(0, null!) },
        { "a texture that is none", slime => slime.SlimeMat1!.UserTexturePng = [1, 2, 3] },
    };

    /// <summary>
    /// Delegates can't be serialized by the test runner, so the cases are listed when the test runs
    /// and not while tests are discovered.
    /// </summary>
    [Theory]
    [MemberData(nameof(HarmfulSlimes), DisableDiscoveryEnumeration = true)]
    public void HarmfulSlimesAreRefused(string what, Action<SlimeData> harm)
    {
        Assert.NotEmpty(what);
        var record = SlimeStorage.CreateSlimeDataFromBytes(Fixture("written-elsewhere.slm"), "guest");
        harm(record);
        // Written runs inside the delegate, so a refusal while saving would count as well as one
        // while reading. Assert.Throws wants exactly this type, not one derived from it.
        Assert.Throws<SerializationException>(() => SlimeStorage.CreateSlimeDataFromBytes(Written(record), ""));
    }

    [Fact]
    public void AWildBodyIsCalmedAndAnUnknownJarReplaced()
    {
        var record = SlimeStorage.CreateSlimeDataFromBytes(Fixture("written-elsewhere.slm"), "guest");
        (record.PhysicsSpeed, record.CanisterID) = (5, "../jar");
        (record.VelocityDecay, record.TightnessFactor, record.StretchFactor) = (-.5f, 100, 3);
        // Unlike the harmful values above, these are corrected and not refused: a speed of 5 ends
        // within .5 to 1.2, and a decay of -.5 within 0 to 1.
        var tamed = SlimeStorage.CreateSlimeDataFromBytes(Written(record), "");
        Assert.InRange(tamed.PhysicsSpeed, .5f, 1.2f);
        Assert.InRange(tamed.VelocityDecay, 0, 1);
        tamed.Apply(slimer, default, keepDecos: false);
        slimer.MakeRandomForce(1);
        for (int i = 0; i < 600; i++) host.Step();
        // Numbers in range are not enough, since the combination could still swing ever wider.
        // After one push and 600 steps each point must be within .3 of its place of rest.
        Assert.All(slimer.NewPos.Zip(slimer.OrigPos), pair => Assert.InRange(System.Numerics.Vector3.Distance(pair.First, pair.Second), 0, .3f));
        Assert.Equal("dc", tamed.CanisterID);
    }

    [Fact]
    public void DamagedFilesOfAllLengthsAndOtherVersionsEndInOneKindOfError()
    {
        byte[] file = Fixture("written-elsewhere.slm");
        // Cuts at 0, 97, 194 and so on, always short of the whole file. The empty array is the
        // first case, so even a missing header must give this error.
        for (int length = 0; length < file.Length; length += 97)
            Assert.Throws<SerializationException>(() => SlimeStorage.CreateSlimeDataFromBytes(file[..length], ""));
        // Byte 10 is the last part of the version, which makes 4.0.0 into 4.0.1.
        file[10] = 1;
        var error = Assert.Throws<SerializationException>(() => SlimeStorage.CreateSlimeDataFromBytes(file, ""));
        Assert.Equal("Unsupported file version: 4.0.1", error.Message);
        // With the first byte wrong the version bytes still say 4.0.1, yet 0.0.0 is reported: a
        // file without the expected beginning has no version that counts.
        file[0] = 0;
        error = Assert.Throws<SerializationException>(() => SlimeStorage.CreateSlimeDataFromBytes(file, ""));
        Assert.Equal("Unsupported file version: 0.0.0", error.Message);
    }

    [Fact]
    public void WhateverOneByteBecomesTheSlimeIsReadOrRefused()
    {
        byte[] file = Fixture("written-elsewhere.slm");
        // Starts behind the header, which the test above covers, and changes one byte in seven to
        // keep the run short. Each round damages a fresh copy, so errors don't add up.
        for (int i = 11; i < file.Length; i += 7)
        {
            byte[] damaged = [.. file];
            damaged[i] ^= 0x15;
            // A changed byte may still give a valid record, so no exception is fine; any other
            // kind than SerializationException is not.
            if (Record.Exception(() => SlimeStorage.CreateSlimeDataFromBytes(damaged, "")) is { } error) Assert.IsType<SerializationException>(error);
        }
    }

    [Fact]
    public void ABuiltInSlimeStepsInForItsDamagedCopy()
    {
        // A file in the persistent folder under a built-in name takes the place of the built-in
        // slime, so reading has to fall back when that file is unreadable.
        File.WriteAllText(SlimeStorage.GetPersistentFname(Slimer.DEFAULT_SLIME_NAME), "scribbles");
        Assert.NotEmpty(SlimeStorage.GetSlimeData(Slimer.DEFAULT_SLIME_NAME).DecoData!);
    }

    [Fact]
    public void ASaveThatFailsLeavesTheOldFileWhole()
    {
        Keep("own", "written-elsewhere.slm");
        string path = SlimeStorage.GetPersistentFname("own");
        // A folder under this name keeps the save from writing its new file there, so it fails
        // before the old one is replaced.
        Directory.CreateDirectory(path + ".new");
        Assert.ThrowsAny<Exception>(() => SlimeStorage.Save(path, slimer));
        Assert.Equal("AbC-123_x", SlimeStorage.GetSlimeData("own").SlimeUUID);
    }

    [Fact]
    public void FileNamesTellTheNewestFirstAndCarryTheLabel()
    {
        host.Stage.Clock.Calendar = new FixedTime(new DateTimeOffset(2026, 1, 1, 0, 0, 0, TimeSpan.Zero));
        // The number is the seconds left until the start of 2100: 4102444800 - 1767225600 =
        // 2335219200. It shrinks as time passes, so names in ascending order put the newest first.
        // Behind the @ stands the label in Base64.
        Assert.Equal("__user_2335219200$4-0-0$AbC123$1$0$dc@Qmx1ZQ==", SlimeStorage.CreateUserFname("AbC123", true, false, "Blue", "dc", ""));
        Assert.Equal("ab?", SlimeStorage.DecodeSlimeLabel("YWI_"));
        // Both spellings of the last character, _ and /, decode alike; text that isn't Base64
        // gives an empty label and no exception.
        Assert.Equal("ab?", SlimeStorage.DecodeSlimeLabel("YWI/"));
        Assert.Equal("", SlimeStorage.DecodeSlimeLabel("?"));
        Assert.Throws<ArgumentException>(() => SlimeStorage.CreateUserFname("../x", true, false, "Blue", "dc", ""));
        // Missing parts at the end count as 0, while a fourth part, a letter or a number beyond a
        // byte is refused.
        Assert.Equal([4, 0, 0], SlimeStorage.StrToVer("4-0", '-'));
        Assert.All(["4-0-0-1", "4-x-0", "256-0-0"], text => Assert.Throws<ArgumentException>(() => SlimeStorage.StrToVer(text, '-')));
    }

    private static byte[] Fixture(string file) => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Slime", "Files", file));

    private static void Keep(string name, string file) => File.WriteAllBytes(SlimeStorage.GetPersistentFname(name), Fixture(file));

    /// <summary>
    /// IncludeFields is needed because the serializer otherwise skips public fields, and records
    /// that differ only there would seem equal.
    /// </summary>
    private static string Values(SlimeData record) => JsonSerializer.Serialize(record, new JsonSerializerOptions { IncludeFields = true });

    /// <summary>
    /// Returns header and record together. Each call overwrites the same file, so only the returned
    /// bytes may be kept.
    /// </summary>
    private static byte[] Written(SlimeData record)
    {
        string path = SlimeStorage.GetPersistentFname("written");
        SlimeStorage.SaveSlimeData(path, record);
        return File.ReadAllBytes(path);
    }

    private sealed class FixedTime(DateTimeOffset now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => now;
    }
}
