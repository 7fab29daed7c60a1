/*
 * Small helpers for colours, numbers and strings.
 */
using SkiaSharp;

namespace Wubbix.Util;

public static partial class ExtensionMethods
{
    /// <summary>Red, green, blue and alpha as eight hexadecimal digits.</summary>
    public static string ToHexString(this SKColorF colour) =>
        new SKColor(ToByte(colour.Red), ToByte(colour.Green), ToByte(colour.Blue), ToByte(colour.Alpha)).ToHexString();

    /// <summary>
    /// The bound is exclusive: a difference of exactly epsilon isn't equal, so an epsilon of 0
    /// never matches.
    /// </summary>
    public static bool EqualsEpsilon(this float a, float b, float epsilon) => MathF.Abs(a - b) < epsilon;

    /// <summary>
    /// Null and empty give false; letters and digits of any script count.
    /// </summary>
    public static bool IsAlphaNum(this string? str) => !string.IsNullOrEmpty(str) && str.All(c => char.IsLetter(c) || char.IsNumber(c));

    public static string Join<T>(this string joinWith, IEnumerable<T> list)
    {
        ArgumentNullException.ThrowIfNull(list);
        // Needed because string.Join would take a null separator as an empty one.
        ArgumentNullException.ThrowIfNull(joinWith);
        return string.Join(joinWith, list);
    }

    private static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
