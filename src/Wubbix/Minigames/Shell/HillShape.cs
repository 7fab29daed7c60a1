namespace Wubbix.Minigames;

/// <summary>How the pet's jelly lies along the lower edge of a game. Places are counted from the middle of the highest line.</summary>
/// <param name="Outline">As wide and deep as <see cref="JellyHill"/> is.</param>
/// <param name="Glints">Wet lights along the edge.</param>
public sealed record HillShape(string Outline, params (string Line, float Width)[] Glints)
{
    /// <summary>The head sticks out.</summary>
    public static readonly HillShape Head = new("M-1200 640V92C-700 96 -400 90 -320 86C-240 72 -190 6 0 0C190 6 240 72 320 86C400 90 700 96 1200 92V640Z",
        ("M-234 86C-194 56 -150 36 -102 27", 13), ("M-78 23v.1", 11), ("M176 48C200 58 220 70 236 82", 9));

    /// <summary>Something wide stands on the head and has sunk in.</summary>
    public static readonly HillShape Hollow = new("M-1200 640V30C-800 10 -500 4 -320 4C-280 -4 -266 12 -236 26C-196 50 -100 53 0 53C100 53 196 50 236 26C266 12 280 -4 320 4C500 4 800 10 1200 30V640Z",
        ("M-292 18C-276 24 -262 38 -238 50", 10), ("M-220 59v.1", 10), ("M266 36C275 31 284 26 292 22", 9));
}
