/*
 * Stores a light's state and puts it back on a live light, which may be of another kind than the
 * stored one. Apply then converts the intensity through IntensityFor and, for a point light shown
 * as a directional one, may also supply a direction.
 */
using System.Numerics;

namespace Wubbix.Slime;

/// <summary>A light as stored.</summary>
public sealed class LightData
{
    private const float LeastIntensity = .5f;
    private const float HighestIntensity = 1.7f;

    // A point light far away seems to come from here.
    private static readonly Vector3 UsualTurn = new(10, -8, 0);

    public bool IsActive;
    public LightKind LightType;
    public float LightIntensity;
    public SerializableColor LightColor;
    public SerializableVector3 LightLocalPos;
    public SerializableQuaternion LightLocalRotation;
    public byte[]? Version = SlimeStorage.CurrentVersion;

    public LightData() { }

    public LightData(SlimeLight light)
    {
        IsActive = light.Node.Active;
        LightType = light.Kind;
        LightIntensity = light.Intensity;
        LightColor = light.Color;
        LightLocalPos = light.Node.LocalPosition;
        LightLocalRotation = light.Node.LocalRotation;
    }

    /// <summary>Light of another kind is made to fall about as bright.</summary>
    public void Apply(SlimeLight? light)
    {
        if (light is null) return;
        light.Color = LightColor;
        light.Node.LocalPosition = LightLocalPos;
        light.Node.LocalRotation = LightLocalRotation;
        // IntensityFor measures how far the node is from the origin, so the stored position has to
        // be set before.
        light.Intensity = IntensityFor(light);
        if (LightType == LightKind.Point && light.Kind == LightKind.Directional && IsUnturned)
            light.Node.LocalRotation = Turn(UsualTurn);
    }

    /// <summary>
    /// The dot product is the cosine of half the angle, so this allows about .16 degrees. A
    /// rotation of zeros, as left by a file without one, gives 0 and doesn't count as unturned.
    /// </summary>
    private bool IsUnturned => Quaternion.Dot(LightLocalRotation, Quaternion.Identity) > .999999f;

    private float IntensityFor(SlimeLight light)
    {
        float distance = light.Node.Position.Length();
        switch (LightType, light.Kind)
        {
            case var (own, other) when own == other:
                return LightIntensity;
            case (LightKind.Point, LightKind.Directional):
                // Brightness falls with distance: at intensity 1, a distance of 4 gives 1, while 2
                // gives 2, cut to 1.7, and 16 gives .25, raised to .5.
                return Math.Clamp(4 / MathF.Max(distance, .1f) * LightIntensity, LeastIntensity, HighestIntensity);
            case (LightKind.Directional, LightKind.Point):
                return MathF.Max(MathF.Min(distance, .1f) * .25f * LightIntensity, LeastIntensity);
            default:
                Log.Error($"Unsupported light types: (lightType={LightType}, l.type={light.Kind}");
                return LightIntensity;
        }
    }

    private static Quaternion Turn(Vector3 degrees)
    {
        var radians = degrees * MathF.PI / 180;
        // Yaw turns about Y and comes first in the call, so (10, -8, 0) is a pitch of 10 and a yaw
        // of -8 degrees.
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }
}
