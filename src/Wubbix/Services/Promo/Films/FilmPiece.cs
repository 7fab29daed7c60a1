namespace Wubbix.Services;

/// <summary>Something that moves in a film. "NAMEShape" below its node is squashed and stretched from the ground.</summary>
/// <param name="X">Where it stands on the board of 600 x 1300; Y counts down.</param>
public sealed record FilmPiece(string Name, string Picture, float X, float Y, float Size)
{
    public Node Build() => new(Name, Rect.OnBoard(X, Y - Size / 2, Size, Size))
    {
        new Node(Name + "Shape", Rect.Bottom(Size, Size)) { new Image(Picture) { Style = PictureStyle.WithEdge(7, Size) } },
    };
}
