namespace Wubbix.Minigames;

/// <summary>A fruit: grows on the pet's jelly or out of two smaller ones, falls, rolls and rests.</summary>
public sealed class Fruit : Component, IUpdated
{
    /// <summary>Of the picture, and of the round part in it.</summary>
    private const float Size = 100, RoundRadius = 42;

    private const float Edge = 5, ShakeWidth = 3;

    // Seconds.
    private const float AltFace = .5f;

    // Units a second.
    private const float RestSpeed = .05f, RollSpeed = .5f, LoudSpeed = 1;

    private readonly Body body = new() { Friction = .35f, Bounce = .08f };
    private readonly CircleShape circle = new(RoundRadius);
    private readonly Image picture = new(), shadow = new() { Tint = Palette.Cocoa.WithAlpha(70) };
    private readonly Particles shine = new("sparkles");
    private readonly Node skin;
    private FruitKind kind = null!;
    private float size, growing, growTime, shakingTime, altFaceLeft, prevVel;
    private bool touchedFruit;

    private Fruit() => skin = new("Skin", Rect.Centre(Size, Size)) { picture };

    /// <summary>Two equal ones have begun to touch. Both are told, with the same number.</summary>
    public Action<int, Fruit, Fruit>? OnSameCollision { get; set; }

    public int Type { get; private set; }

    /// <summary>Still grows to its size.</summary>
    public bool Resizing => growTime < growing;

    /// <summary>Falls and collides, instead of hanging from the pet.</summary>
    public bool IsLoose => body.Kind == BodyKind.Free;

    /// <summary>Lies still on others: what may end the game.</summary>
    public bool DetectGameOver => touchedFruit && IsLoose && prevVel < RestSpeed;

    public bool IsRolling => prevVel > RollSpeed;

    /// <summary>In the world, as large as it is just now.</summary>
    public float Radius => circle.WorldRadius;

    public static Fruit Build()
    {
        var fruit = new Fruit();
        _ = new Node("Fruit", Rect.Centre(Size, Size))
        {
            fruit, fruit.body, fruit.circle, new Node("Shadow", Rect.Centre(Size, Size)) { fruit.shadow }, fruit.skin, new Node("Shine", Rect.Centre(0, 0)) { fruit.shine },
        };
        fruit.body.Touched += fruit.OnTouched;
        return fruit;
    }

    /// <summary>Begins a new life.</summary>
    /// <param name="scale">1 is the size that its kind has.</param>
    /// <param name="seconds">Until it has grown.</param>
    public void Init(int type, FruitKind kind, float scale, float seconds)
    {
        (Type, this.kind, size) = (type, kind, kind.Radius / RoundRadius * scale);
        (touchedFruit, growTime, growing, shakingTime, altFaceLeft, prevVel) = (false, 0, seconds, 0, 0, 0);
        picture.Name = shadow.Name = kind.Face;
        picture.Style = new(Edge / size / Size, Shadow: false);
        shadow.Style = PictureStyle.FarShadow;
        // The small ones lie before the large ones.
        Node.Order = -type;
        Node.Scale = 0;
        Node.Angle = 0;
        if (kind.Shines) Run(Glitter());
    }

    /// <summary>Has both faces of its kind drawn beside the frames.</summary>
    public void PreparePictures()
    {
        Node.Scale = size;
        picture.Prepare(kind.Face, kind.FallingFace);
        shadow.Prepare(kind.Face);
    }

    /// <summary>Hangs from the pet and touches nothing.</summary>
    public void Hold() => SetLoose(false);

    public void Drop() => SetLoose(true);

    /// <summary>Pulls its other face for a moment.</summary>
    public void ShowAltFace(float seconds = AltFace)
    {
        altFaceLeft = seconds;
        picture.Name = kind.FallingFace;
    }

    /// <summary>The crate is full.</summary>
    public void Shake(float seconds)
    {
        shakingTime = seconds;
        body.Frozen = Freeze.All;
        ShowAltFace(seconds);
    }

    public void Update()
    {
        if (Resizing) Grow();
        if (altFaceLeft > 0 && (altFaceLeft -= Clock.Delta) <= 0) picture.Name = kind.Face;
        if (shakingTime > 0) Tremble();
        prevVel = body.Speed;
        LeanShadow();
    }

    protected override void OnDisable()
    {
        body.Frozen = Freeze.None;
        skin.LocalPosition = default;
    }

    private void SetLoose(bool isLoose)
    {
        body.Kind = isLoose ? BodyKind.Free : BodyKind.Led;
        circle.Enabled = isLoose;
    }

    private void Grow()
    {
        growTime += Clock.Delta;
        Node.Scale = Resizing ? Easings.Apply(0, size, growTime, growing, EaseFunc.BackEaseOut) : size;
    }

    private void Tremble()
    {
        shakingTime -= Clock.Delta;
        float turn = Stage.Random.NextSingle() * MathF.Tau, width = shakingTime > 0 ? ShakeWidth / size * Stage.Random.NextSingle() : 0;
        skin.LocalPosition = new(MathF.Cos(turn) * width, MathF.Sin(turn) * width, 0);
    }

    /// <summary>However the fruit rolls, its shadow falls down.</summary>
    private void LeanShadow()
    {
        var (sin, cos) = MathF.SinCos(Node.Angle * MathF.PI / 180);
        float way = 6 / size;
        shadow.Node.LocalPosition = new(-sin * way, -cos * way, 0);
    }

    private void OnTouched(Contact contact)
    {
        if (contact.Other.Get<Fruit>() is not { } other)
        {
            if (contact.Other.Node.Name == FruitCrate.FLOOR) PlayGemClick();
            return;
        }
        if (!IsLoose || !other.IsLoose) return;
        PlayGemClick();
        touchedFruit = true;
        if (other.Type == Type) OnSameCollision?.Invoke(contact.Number, this, other);
    }

    private void PlayGemClick()
    {
        if (prevVel > LoudSpeed) AudioManager.Instance.Play("GemClick", Math.Min(1, prevVel / 10), 1 + .5f * Stage.Random.NextSingle(), 0);
    }

    private IEnumerator<Wait> Glitter()
    {
        while (true)
        {
            yield return Wait.Seconds(3 + 7 * Stage.Random.NextSingle());
            shine.Play();
        }
    }
}
