/*
 * Shorthands for nodes and images. The position setters go through GameUtils, which keeps the axes
 * that aren't passed.
 */
using System.Numerics;

namespace Wubbix.Util;

public static partial class ExtensionMethods
{
    public static void SetPosXY(this Node node, Vector3 v) => GameUtils.SetWorldPosVals(node, v.X, v.Y);
    public static void SetLocalPosXY(this Node node, Vector3 v) => GameUtils.SetLocalPosVals(node, v.X, v.Y);
    public static void SetPosZ(this Node node, float z) => GameUtils.SetWorldPosVals(node, z: z);
    public static void SetLocalPosZ(this Node node, float z) => GameUtils.SetLocalPosVals(node, z: z);

    /// <summary>
    /// Clamped before the cast, so that values outside 0 to 1 can't wrap round in the byte; .5
    /// becomes 128.
    /// </summary>
    public static void SetAlpha(this Image image, float alpha) => image.Tint = image.Tint.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));

    /// <summary>
    /// The node itself is searched too and can be among the results.
    /// </summary>
    public static Node[] FindChildrenWithName(this Node node, string name, bool includeInactive) =>
        [.. node.SelfAndBelow.Where(n => n.Name == name && (includeInactive || n.ActiveInScene))];
}
