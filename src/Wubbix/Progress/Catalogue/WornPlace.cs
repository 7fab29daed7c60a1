namespace Wubbix.Progress;

/// <summary>How an accessory sits on the face.</summary>
/// <param name="Image">The picture when worn: glasses without lenses, for instance.</param>
/// <param name="Anchor">The part of the face that it rides on.</param>
/// <param name="X">From the anchor to the right, in points of the drawing boards.</param>
/// <param name="Y">From the anchor down.</param>
/// <param name="Size">Length of the picture's longer side.</param>
/// <param name="Turn">In degrees, clockwise.</param>
public sealed record WornPlace(string Image, string Anchor, float X, float Y, float Size, float Turn);
