namespace Wubbix.Minigames;

public sealed partial class PuffersGame
{
    // The order of what is in the jar, from the back to the front; bombs lie over puffers.
    internal const int InTheChain = 3, InTheLight = 8;
    private const int UnderTheChain = 2, OverTheChain = 4, Rim = 5, Dark = 7;

    /// <summary>While the first chain is explained, the display lies behind the jar's darkness, but before this.</summary>
    internal const int BehindTheDisplay = -2;

    private const float Middle = Canvas.BoardWidth / 2, PetTop = 934, FaceDown = 206;

    private readonly Onlooker pet = Onlooker.Build(PetTop, shape: HillShape.Hollow, faceDown: FaceDown);

    /// <summary>Above the jar, as wide as its neck.</summary>
    private readonly Node spawnSource = new("SpawnSource", Rect.OnBoard(Middle, -340, 270, 800)), jarMid = new("JarMid", Rect.OnBoard(Middle, 690, 0, 0));

    private readonly Node puffersHolder = new("PuffersHolder", Rect.Fill());
    private readonly PufferChain chain;

    /// <summary>Leaves only the first chain and the pet in the light.</summary>
    private Hider JarHider { get; } = Hider.Build("JarHider");

    public PuffersGame(PuffersManager manager)
    {
        this.manager = manager;
        puffersPool = new(puffersHolder, BuildBall);
        chain = new(connectedPuffers);
    }

    public Node Build()
    {
        AddLayer(chain.Below, UnderTheChain);
        AddLayer(chain.Above, OverTheChain);
        AddLayer(new("JarRim", Rect.OnBoard(300, 270, 412, 36)) { new Image("minigames/puffers/jar-rim") { Style = PictureStyle.WithEdge(6, 412) } }, Rim);
        AddLayer(JarHider.Node, Dark);
        return new("PuffersGame", Rect.Fill())
        {
            this, new TouchArea(), new Node("Jar", Rect.OnBoard(300, 626, 504, 716)) { new Image("minigames/puffers/jar-back") { Style = PictureStyle.WithEdge(9, 716) } },
            PufferJar.Build(), spawnSource, jarMid, puffersHolder, pet.Node,
        };
    }

    protected override void OnStart()
    {
        var ball = puffersPool.Take();
        ball.PreparePictures();
        ball.Remove();
    }

    private void AddLayer(Node node, int order)
    {
        node.Order = order;
        puffersHolder.Add(node);
    }

    private PufferBall BuildBall()
    {
        var ball = PufferBall.Build();
        ball.OnPopEnded = PufferPopped;
        return ball;
    }
}
