using System.Numerics;

namespace Wubbix.Progress;

/// <summary>The front of the milestone screen. What is just being revealed is lifted up here, before all that waits behind.</summary>
public sealed class RevealStage : Component
{
    private const float SunSize = 460, RayTurnSeconds = 60;

    private static readonly Clip DimIn = new Clip().Opacity(0, 0).Opacity(.15f, 1, EaseFunc.Linear), FadesOut = new Clip().Opacity(.2f, 0, EaseFunc.QuadraticEaseOut);
    private static readonly Clip SunRises = new Clip().Scale(0, .2f).Scale(.2f, 1.06f, EaseFunc.QuadraticEaseOut).Scale(.3f, 1), SunSets = new Clip().Scale(.15f, .3f, Ease.Leave).Opacity(.09f, 1).Opacity(.15f, 0);
    private static readonly Choreography Turns = new Choreography().Start("Turns", new Clip().Turn(0, 0).Turn(RayTurnSeconds, -360, EaseFunc.Linear).Loop());

    private readonly Node dim = new Node("Dim", Rect.Fill()) { new RoomDimmer() }.Hidden();
    private readonly Node beams = new Node("Beams", Rect.Centre(0, 0)) { new Beams() }.Hidden();
    private readonly Node sun = new Node("Sun", Rect.Centre(SunSize, SunSize))
    {
        new Node("Rays", Rect.Fill()) { new Image("milestones/burst") { Style = PictureStyle.WithEdge(8, SunSize) }, new Animator(Turns) },
    }.Hidden();

    private readonly Node behind = new("Behind", Rect.Fill()), front = new("Front", Rect.Fill());
    private readonly Particles paperBits = new("celebration");
    private readonly List<Lifted> lifted = [];

    private readonly record struct Lifted(Node Node, Node Home, int Index, Vector3 Position, Vector3 Scale);

    private RevealStage() { }

    public static Node Build()
    {
        var stage = new RevealStage();
        return new("TopContainer", Rect.Fill())
        {
            // What is lifted answers no fingers before it is back.
            new Group { BlocksTouches = false },
            stage, stage.dim, stage.beams, stage.behind, stage.sun, new Node("PaperBits", Rect.Centre(0, 0)) { stage.paperBits }, stage.front,
        };
    }

    /// <summary>Where everything is shown.</summary>
    public Node Middle => sun;

    /// <param name="inFront">False for what the sun may cover.</param>
    public void Lift(Node node, bool inFront = true)
    {
        if (lifted.Exists(l => l.Node == node)) return;
        lifted.Add(new(node, node.Parent!, node.Index, node.LocalPosition, node.LocalScale));
        node.MoveTo(inFront ? front : behind);
    }

    public void PutBack(Node node)
    {
        int at = lifted.FindIndex(l => l.Node == node);
        if (at < 0) return;
        var (_, home, index, position, scale) = lifted[at];
        lifted.RemoveAt(at);
        if (node.IsGone || home.IsGone) return;
        node.MoveTo(home, keepWorldPlace: false);
        (node.Index, node.LocalPosition, node.LocalScale) = (index, position, scale);
    }

    public void Darken()
    {
        if (dim.Active) return;
        dim.Active = true;
        dim.Play(DimIn);
    }

    public void ShowSun()
    {
        sun.Active = true;
        sun.Play(SunRises);
    }

    public void HideSun() => Farewell.Hide(sun, SunSets);

    /// <summary>Rays and bits of paper come out of a box.</summary>
    public void Celebrate(Node box)
    {
        Darken();
        Lift(box, inFront: false);
        beams.Position = paperBits.Node.Position = box.Position;
        beams.Active = true;
        beams.Play(DimIn);
        paperBits.Play();
    }

    /// <summary>Puts everything back, wherever the show has come to.</summary>
    public void Clear()
    {
        // As one picture: what was in front of the dark doesn't pass behind it on its way back.
        if (lifted.Count > 0) Farewell.Leave(Node, Node, FadesOut);
        while (lifted is [.., var last]) PutBack(last.Node);
        dim.Active = beams.Active = sun.Active = false;
    }
}
