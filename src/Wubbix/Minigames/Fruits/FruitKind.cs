namespace Wubbix.Minigames;

/// <summary>One size of fruit.</summary>
/// <param name="Picture">In art/minigames/fruit; the face that it makes while it falls is NAME-falling.</param>
/// <param name="Radius">On the drawing board.</param>
/// <param name="SoundName">When two of them merge.</param>
/// <param name="Shines">Rare enough to glitter now and then.</param>
public sealed record FruitKind(string Picture, float Radius, string SoundName = "ItemAppear", bool Shines = false)
{
    private const string Folder = "minigames/fruit/";

    public string Face { get; } = Folder + Picture;
    public string FallingFace { get; } = Folder + Picture + "-falling";
}
