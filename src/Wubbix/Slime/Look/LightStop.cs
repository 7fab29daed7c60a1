namespace Wubbix.Slime;

/// <summary>What one strength of light makes of a slime's colour.</summary>
/// <param name="Light">0 deep shadow, .75 the colour as it is, 1 full light.</param>
/// <param name="Hue">How far it turns towards violet, as a share of the circle.</param>
/// <param name="Saturation">Above 0 fuller, below 0 paler.</param>
/// <param name="Value">Factor of the brightness.</param>
public sealed record LightStop(float Light, float Hue, float Saturation, float Value);
