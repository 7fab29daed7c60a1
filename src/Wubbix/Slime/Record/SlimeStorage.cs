using System.Runtime.Serialization;

namespace Wubbix.Slime;

/// <summary>Reads and writes slime files: a signature, the record's version, and the record as an object graph.</summary>
public static partial class SlimeStorage
{
    // Room for all painted textures that a slime may have.
    private const long LargestFile = 32 << 20;

    private static readonly byte[] SlimeFileCode = [9, 8, 0, 1, 6, 7, 0, 2];

    /// <summary>The slime of that name: the player's own copy if there is one, else the built-in one.</summary>
    public static SlimeData GetSlimeData(string name)
    {
        string path = SolveSlimeFilename(name), builtIn = GetAssetFname(name);
        try
        {
            return Load(path, name);
        }
        catch (Exception e) when (path != builtIn && File.Exists(builtIn))
        {
            Log.Warning($"The player's copy of {name} can't be read: the built-in slime steps in. ({e.Message})");
            return Load(builtIn, name);
        }
    }

    /// <summary>The record of a decoration. One that can't be read decorates nothing.</summary>
    public static SlimeData GetDecoration(string name)
    {
        try
        {
            return GetSlimeData(name);
        }
        catch (Exception e)
        {
            Log.Warning($"The decoration {name} can't be read and is left out. ({e.Message})");
            return new SlimeData();
        }
    }

    private static SlimeData Load(string path, string name)
    {
        Log.Message("Loading slime data from: " + path);
        return CreateSlimeDataFromBytes(ReadFile(path, name), name);
    }

    /// <param name="name">The slime that the bytes belong to; empty for a gift.</param>
    public static SlimeData CreateSlimeDataFromBytes(byte[] bytes, string name)
    {
        try
        {
            using var stream = new MemoryStream(bytes);
            byte[] version = GetDataVersion(stream, SlimeFileCode);
            if (VerToNum(version) < VerToNum(1, 0, 0) || VerToNum(version) > VerToNum(CurrentVersion))
                throw new SerializationException("Unsupported file version: " + VerToStr(version, '.'));
            var record = ObjectGraphReader.Read<SlimeData>(stream);
            record.OnDeserializingMethod();
            record.Check();
            if (VerToNum(version) < VerToNum(2, 0, 0)) GiveIdentifier(record, name);
            if (record.IsBeforeVersion(2, 3, 0) && record.DecoData is [var deco, ..]) deco.DecoName = name;
            return record;
        }
        catch (Exception e)
        {
            AppManager.LogException("Caught Exception in CreateSlimeDataFromBytes", e);
            throw;
        }
    }

    /// <summary>0.0.0 for a file of another kind.</summary>
    public static byte[] GetDataVersion(Stream stream, byte[] signature)
    {
        byte[] version = new byte[3];
        byte[] start = new byte[signature.Length];
        stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        if (start.SequenceEqual(signature)) stream.ReadAtLeast(version, version.Length, throwOnEndOfStream: false);
        else AppManager.LogException("Caught Exception in SlimeData.GetDataVersion", new InvalidDataException("Illegal CutoutStorage file header"));
        return version;
    }

    /// <summary>Whatever goes wrong, a file that was there before stays whole.</summary>
    public static void SaveSlimeData(string path, SlimeData record)
    {
        if (path.Length == 0)
        {
            Log.Error("Missing file name");
            return;
        }
        try
        {
            SafeFile.Write(path, stream => Write(stream, record));
            Log.Message($"Cutout '{path}' saved (size={new FileInfo(path).Length / 1024} KB)");
        }
        catch (Exception e)
        {
            AppManager.LogException("Caught Exception in SlimeData.SaveSlimeData", e);
            throw;
        }
    }

    public static void Save(string path, Slimer slimer) => SaveSlimeData(path, new SlimeData(slimer));

    public static void Load(string name, Slimer slimer, SlimeInitOverrides overrides, bool keepDecos) =>
        GetSlimeData(name).Apply(slimer, overrides, keepDecos);

    private static void Write(Stream stream, SlimeData record)
    {
        stream.Write(SlimeFileCode);
        stream.Write(record.Version);
        ObjectGraphWriter.Write(stream, record);
    }

    private static byte[] ReadFile(string path, string name)
    {
        if (new FileInfo(path) is { Exists: true, Length: > LargestFile }) throw new InvalidDataException($"{path} is too large for a slime.");
        var file = GameUtils.ReadFromFile(path);
        return file.IsSuccess ? file.Data : throw new FileNotFoundException("Unable to open file: " + name);
    }

    /// <summary>The first slimes had no identifier: the player's own ones get theirs once, and keep their old version.</summary>
    private static void GiveIdentifier(SlimeData record, string name)
    {
        if (record.SlimeUUID != "" || !File.Exists(GetPersistentFname(name))) return;
        if (name.Length == 0)
            throw new SerializationException("Can't load legacy slime with no file name: " + VerToStr(record.Version, '.'));
        Log.Message("Updating slime with new UUID: " + name);
        record.SlimeUUID = Slimer.CreateSlimeUUID();
        SaveSlimeData(GetPersistentFname(name), record);
    }
}
