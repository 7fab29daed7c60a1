namespace Wubbix.Minigames;

/// <summary>The picture of a puffer or bomb in the colour of its type. Puffers blink and make faces.</summary>
public sealed class PufferColorSprite(PictureStyle style) : Component
{
    /// <summary>Chance in a second, and the seconds that eyes stay shut.</summary>
    private const float BlinkProb = .12f, Blinking = .14f;

    private PufferKind kind = PufferKind.All[0];
    private float blinkLeft;

    public Image Picture { get; } = new() { Style = style };

    public void SetType(int type, BombType bomb = BombType.NONE)
    {
        if (type >= 0) kind = PufferKind.All[type];
        Picture.Name = PufferKind.Picture(bomb, type);
        blinkLeft = 0;
    }

    /// <summary>Has all that it can look like drawn beside the frames.</summary>
    public void Prepare()
    {
        Picture.Prepare([.. PufferKind.All.SelectMany(static kind => kind.Faces), .. PufferKind.All.Select(static (_, type) => PufferKind.Picture(BombType.COLOR, type))]);
        Picture.Prepare(PufferKind.Picture(BombType.AREA, 0), PufferKind.Picture(BombType.TORPEDO, 0), PufferKind.Picture(BombType.NUKE, 0));
    }

    /// <summary>A frame of a puffer's life.</summary>
    public void ShowFace(bool isLinked)
    {
        blinkLeft -= Clock.Delta;
        if (Stage.Random.NextSingle() < BlinkProb * Clock.Delta) blinkLeft = Blinking;
        Picture.Name = isLinked ? kind.Linked : blinkLeft > 0 ? kind.Blink : kind.Rest;
    }

    public void LookScared() => Picture.Name = kind.Scared;

    public void FlyApart() => Picture.Name = kind.Popped;
}
