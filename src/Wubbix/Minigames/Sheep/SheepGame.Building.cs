/*
 * Builds the picture of the sheep counting game: hills, a grid of sheep standing on their ridges,
 * the pet with the answer pillows, and the notes above. The constructor makes the answers first,
 * since Build hangs them on the pet. Build then fills allSheep through BuildSheep, row by row, and
 * returns the root node. A second call would add the sheep to allSheep again.
 */
using System.Numerics;
using SkiaSharp;

namespace Wubbix.Minigames;

public sealed partial class SheepGame
{
    /// <summary>A row for each hill.</summary>
    private const int Rows = 7, Columns = 7;

    private const float SheepSize = 76, Middle = Canvas.BoardWidth / 2, PetTop = 962;

    /// <summary>Of the lowest hill, which goes on below its picture.</summary>
    private static readonly SKColor Meadow = new(0xFF9B5A9C);

    /// <summary>A pillow sinks into the pet's head.</summary>
    private static readonly Clip Dent = new Clip().Y(.05f, -8).Y(.2f, 3).Y(.3f, 0);

    private static readonly Choreography HintMoves = new Choreography()
        .Start("Show", Motions.SlapOn)
        .On("Hide", new Clip().Opacity(.2f, 0).ThenHide());

    private static readonly Choreography AlarmMoves = new Choreography().Start("Ring", new Clip()
        .Scale(0, 1.8f).Opacity(0, 0).Opacity(.06f, 1).Scale(.14f, 1, EaseFunc.QuadraticEaseIn).Turn(.14f, -12).Turn(.2f, 12).Turn(.26f, -12).Turn(.32f, 12).Turn(.38f, 0));

    private readonly Animator feedback = new(AlarmMoves), instruction = new(HintMoves);
    private readonly Onlooker pet = Onlooker.Build(PetTop, faceDown: 160);

    /// <summary>Puts the hills in the shade, so that the sheep and the pillows shine.</summary>
    public Hider HiderTop { get; } = Hider.Build("HiderTop");

    public SheepGame()
    {
        // The pillows stand at -190, 0 and 190; at a width of 168 that leaves 22 units between
        // them.
        for (int i = 0; i < 3; i++) answers.Add(SheepAnswer.Build(Rect.Top(SheepAnswer.Width, SheepAnswer.Height).PivotAt(.5f, .5f).Shift(190 * (i - 1), 50), PressAnswer));
    }

    public Node Build()
    {
        // As children of the pet, the pillows are placed from its upper edge and move along with
        // it.
        foreach (var answer in answers) pet.Node.Add(answer.Node);
        // The grid has no size and sits at the top middle of the board, so the sheep's positions
        // count from there. Its HiddenWhileHeld hides them all during a hold.
        var grid = new Node("SheepGrid", Rect.OnBoard(Middle, 0, 0, 0)) { new HiddenWhileHeld() };
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++) grid.Add(BuildSheep(row, column));
        Log.Message($"Fount {allSheep.Count} Sheep.");
        // The order matters: HiderTop comes after the hills and the meadow but before the grid and
        // the pet, so it shades only what lies behind them.
        return new("SheepGame", Rect.Fill())
        {
            this, new Node("Hills", Rect.OnBoard(Middle, 630, 2400, 900)) { new Image("minigames/sheep/night") { Style = PictureStyle.Plain } },
            new Node("Meadow", Rect.OnBoard(Middle, 1460, 2400, 800)) { new Colour(Meadow) },
            HiderTop.Node, grid, pet.Node, SheepAnswer.BuildLooksToCome(),
            new Node("Feedback", Rect.OnBoard(Middle, 560, 190, 190)) { feedback, new Group(), new Image("minigames/clock") }.Hidden(),
            new Node("Instruction", Rect.OnBoard(Middle, 334, 370, 66)) { instruction, new Group(), HintNote.Build(Rect.Fill(), "How many sheep?", 0) }.Hidden(),
        };
    }

    private Node BuildSheep(int row, int column)
    {
        var node = SheepItem.Build(SheepSize);
        // Columns / 2 is a whole number, 3, so the seven columns run from -240 to 240 in steps of
        // 80.
        float x = (column - Columns / 2) * 80;
        // RidgeAt wants a place on the board, hence Middle + x, and measures downwards, hence the
        // minus. The added 27.36 units lift the sheep's middle above the ridge, so that it stands
        // on the hill.
        node.LocalPosition = new Vector3(x, SheepSize * .36f - RidgeAt(row, Middle + x), 0);
        allSheep.Add(node.Get<SheepItem>()!);
        return node;
    }

    /// <summary>How far down the edge of a hill is, as the picture shows it.</summary>
    private static float RidgeAt(int hill, float x) => 304 + 84 * hill + 9 * MathF.Sin(x / 95 + hill * 1.1f) + 4 * MathF.Sin(x / 47 + hill * .7f);
}
