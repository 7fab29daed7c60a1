using System.Globalization;

namespace Wubbix.Slime;

/// <summary>What the names of the player's slime files tell, and how versions are written.</summary>
public static partial class SlimeStorage
{
    // Files count down to it, so that the newest comes first.
    private static readonly DateTime FarAway = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static byte[] CurrentVersion { get; } = [4, 0, 0];

    /// <summary>For example "__user_2335219200$4-0-0$AbC123$1$0$dc@Qmx1ZQ==".</summary>
    /// <exception cref="ArgumentException">The identifier or the canister could lead to another folder.</exception>
    public static string CreateUserFname(string uuid, bool isLocal, bool isQuest, string label, string canisterID, string namePrefix)
    {
        if (!IsPlainId(uuid) || !IsPlainId(canisterID)) throw new ArgumentException($"Not fit for a file name: {uuid} {canisterID}");
        string details = string.Join('$', "", VerToStr(CurrentVersion, '-'), uuid, isLocal ? 1 : 0, isQuest ? 1 : 0, canisterID);
        return GetSortableFilename(UserSlimePrefix + namePrefix, $"{details}@{GameUtils.Base64NoSlashEncode(label)}");
    }

    public static string GetSortableFilename(string prefix, string suffix) =>
        prefix + ((long)(FarAway - Stage.Current.Clock.UtcNow).TotalSeconds).ToString(CultureInfo.InvariantCulture) + suffix;

    /// <summary>Empty when it can't be read.</summary>
    public static string DecodeSlimeLabel(string encodedLabel)
    {
        try
        {
            return encodedLabel.Contains('/') ? GameUtils.Base64Decode(encodedLabel) : GameUtils.Base64NoSlashDecode(encodedLabel);
        }
        catch (FormatException)
        {
            Log.Warning("Invalid label format: " + encodedLabel);
            return "";
        }
    }

    public static string VerToStr(byte[]? version, char separator) => string.Join(separator, version ?? new byte[3]);

    /// <exception cref="ArgumentException">More than three parts, or one that is no byte.</exception>
    public static byte[] StrToVer(string text, char separator)
    {
        string[] parts = text.Split(separator);
        byte[] version = new byte[3];
        for (int i = 0; i < parts.Length; i++)
            if (i >= version.Length || !byte.TryParse(parts[i], NumberStyles.None, CultureInfo.InvariantCulture, out version[i]))
                throw new ArgumentException("Unable to parse version string: " + text);
        return version;
    }

    public static int VerToNum(byte[]? version) => version is [var major, var minor, var patch] ? VerToNum(major, minor, patch) : 0;
    public static int VerToNum(byte major, byte minor, byte patch) => major * 65536 + minor * 256 + patch;
    public static byte[] NumToVer(int number) => [(byte)(number / 65536), (byte)(number / 256 % 256), (byte)(number % 256)];

    /// <summary>Only letters, digits, "-" and "_".</summary>
    internal static bool IsPlainId(string text) => text.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
}
