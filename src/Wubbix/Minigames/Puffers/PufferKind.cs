using SkiaSharp;

namespace Wubbix.Minigames;

/// <summary>One colour of puffers, with its faces.</summary>
public sealed record PufferKind(string Name, SKColor Colour, SKColor DarkColour)
{
    private const string Folder = "minigames/puffers/";

    /// <summary>A puffer's type is its place in this list.</summary>
    public static readonly IReadOnlyList<PufferKind> All =
    [
        new("red", Palette.Tomato, Palette.DeepTomato), new("yellow", Palette.Marigold, Palette.DeepMarigold), new("mint", new(0xFF4FD9BC), new(0xFF22AD98)),
        new("violet", new(0xFFA98BF0), new(0xFF7B5FD0)), new("pink", new(0xFFFFA6C4), new(0xFFF0709A)),
    ];

    public string Rest { get; } = Folder + Name;
    public string Blink { get; } = Folder + Name + "-blink";
    public string Linked { get; } = Folder + Name + "-linked";
    public string Scared { get; } = Folder + Name + "-scared";
    public string Popped { get; } = Folder + Name + "-popped";

    public string[] Faces => [Rest, Blink, Linked, Scared, Popped];

    /// <param name="type">Of the puffers that a colour bomb pops; other bombs have none.</param>
    public static string Picture(BombType bomb, int type) => bomb switch
    {
        BombType.AREA => Folder + "bomb-area",
        BombType.COLOR => $"minigames/puffers/bomb-colour-{All[type].Name}",
        BombType.TORPEDO => Folder + "bomb-torpedo",
        BombType.NUKE => Folder + "bomb-all",
        _ => All[type].Rest,
    };
}
