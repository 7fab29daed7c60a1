namespace Engine;

/// <summary>Where the lines stand between the upper and the lower edge.</summary>
public enum TextPlace
{
    Top,
    Middle,
    Bottom,
}
