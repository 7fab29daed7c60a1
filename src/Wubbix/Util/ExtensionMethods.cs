using SkiaSharp;

namespace Wubbix.Util;

public static partial class ExtensionMethods
{
    public static string ToHexString(this SKColor colour) => $"{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}{colour.Alpha:X2}";

    /// <summary>The declared members that the value contains, in order; a member of value zero always is.</summary>
    public static T[] GetFlags<T>(this T flagsEnumValue) where T : struct, Enum =>
        Array.FindAll(Enum.GetValues<T>(), flag => flagsEnumValue.HasFlag(flag));
}
