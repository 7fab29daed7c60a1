namespace Wubbix.Minigames;

public sealed partial class FruitGame
{
    private const float Eyes = 216;

    // Of the face, on the drawing board: it follows the drop, but keeps clear of the counters.
    private const float FaceLeft = -170, FaceRight = 50, FaceSpeed = 6;

    /// <summary>The drop holds the fruit by so much.</summary>
    private const float Overlap = 12;

    /// <summary>Of the fruit that the rays are drawn for.</summary>
    private const float RaysRadius = 98;

    private readonly Node fruitHolder = new("FruitHolder", Rect.Fill());
    private readonly DropGuide marker = new();
    private readonly FruitDropperMover mover;
    private readonly TopDetector topDetector;
    private readonly Onlooker pet;

    public FruitGame(FruitGameManager manager)
    {
        this.manager = manager;
        fruitSpawner = new(fruitHolder, basket, OnSameCollision);
        mover = new() { OnDrop = DropFruit };
        topDetector = new() { OnFull = manager.GameOver };
        pet = Onlooker.BuildAbove("content", Eyes, FruitRoof.BuildShadow(ofDrop: false), mover.SpawnPoint, FruitRoof.BuildRoof());
    }

    public float Gravity => basket.Gravity;

    public Node Build() => new("FruitGame", Rect.Fill())
    {
        this, FruitCrate.BuildGround(), FruitCrate.Build(), topDetector.Build(), new Node("Marker", Rect.Centre(0, 0)) { marker }, fruitHolder, mover.Build(), pet.Node,
    };

    protected override void OnStart() => fruitSpawner.Prepare();

    /// <summary>The face comes along with the drop, and the dots show where the fruit would land.</summary>
    private void LeanOver()
    {
        var face = pet.Face;
        float goal = Math.Clamp(mover.X, FaceLeft, FaceRight), x = face.LocalPosition.X;
        face.LocalPosition = face.LocalPosition with { X = x + (goal - x) * (1 - MathF.Exp(-FaceSpeed * Clock.Delta)) };
        pet.Mood = topDetector.IsAlarmed ? "startled" : "content";
        if (currentFruit is null) return;
        float radius = currentFruit.Radius / GameBoard.Pixel, tip = Canvas.BoardHeight / 2 - FruitRoof.Eaves - FruitRoof.DropLength;
        marker.Way = (mover.X, tip - 2 * radius - 14, SurfaceBelow(mover.X));
    }

    /// <summary>On the drawing board, from its middle up.</summary>
    private float SurfaceBelow(float x)
    {
        float top = Canvas.BoardHeight / 2 - FruitCrate.Floor;
        foreach (var fruit in fruitSpawner.All)
        {
            if (!fruit.Node.Active || fruit == currentFruit) continue;
            float radius = fruit.Radius / GameBoard.Pixel, away = fruit.Node.LocalPosition.X - x;
            if (MathF.Abs(away) < radius) top = MathF.Max(top, fruit.Node.LocalPosition.Y + MathF.Sqrt(radius * radius - away * away));
        }
        return top + 16;
    }
}
