namespace Engine;

/// <param name="SlopeIn">Rise per unit of time with which the curve arrives.</param>
/// <param name="SlopeOut">Rise per unit of time with which it leaves. An infinite slope holds the value until the next key.</param>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
