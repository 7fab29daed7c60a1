/*
 * Checks the shipped quest levels for mistakes that would make them impossible to win, then tests
 * loading and repairing level data, and the rules for offering answers and giving stars. QuietHost
 * gives the tests what the data classes need without playing the game. QuestData.Instance is
 * shared state, so a test that loads other levels has to load the shipped ones again before it
 * relies on them.
 */
using Wubbix.Challenges;

namespace Wubbix.Tests.Challenges;

/// <summary>The levels as they are shipped, and as they are played.</summary>
public sealed class QuestLevelsTests : IDisposable
{
    private readonly QuietHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void EveryLevelCanBeWon()
    {
        var levels = QuestData.Instance.Levels;
        Assert.InRange(levels.Count, 21, 30);
        Assert.Equal(levels.Count, levels.Select(level => level.Uuid).Distinct().Count());
        Assert.All(levels, level =>
        {
            // A level must pass its own Verify with 0 and have an id of 22 characters.
            Assert.Equal((0, 22), (level.Verify(), level.Uuid.Length));
            Assert.NotNull(CreateData.Instance.GetCanisterById(level.CanisterID));
            Assert.True(CreateData.Instance.AllProtoColors.ContainsKey(level.ProtoColorAnswer) && CreateData.Instance.AllProtos.ContainsKey(level.ProtoAnswer));
            // Nobody who leaves the first decoration out is asked for a second.
            Assert.False(level is { HasDecoOptions2: true, DecoAnswer: ChallengeData.NONE });
            // A decoration that is empty or NONE needs no colour; any other must have a known one.
            foreach (var (deco, colour) in ((string, string)[])[(level.DecoAnswer, level.DecoColorAnswer), (level.DecoAnswer2, level.DecoColorAnswer2)])
                Assert.True(deco is "" or ChallengeData.NONE || CreateData.Instance.AllDecoColors.ContainsKey(colour), level.LevelName);
        });
        // With no options of any kind the player would have nothing to choose.
        Assert.All(levels, level => Assert.True(level.HasProtoOptions || level.HasProtoColorOptions || level.HasDecoOptions));
    }

    [Fact]
    public void WhoeverWritesLevelsIsHelped()
    {
        var data = QuestData.Instance;
        int shipped = data.Levels.Count;
        // Challenges that are no list are refused, and the levels loaded before stay in place.
        data.LoadData("{ \"challenges\": 3 }");
        Assert.Equal(shipped, data.Levels.Count);
        data.LoadData("""{ "version": "1.0.0", "challenges": [{ "levelName": "One", "uuid": "a" }, { "levelName": "Two", "uuid": "a" }, { "levelName": "Three" }] }""");
        data.VerifyUUIDs();
        // The first level keeps its id. The one that repeats it and the one without any each get a
        // new id of 22 characters.
        Assert.Equal(("a", 22, 22), (data.Levels[0].Uuid, data.Levels[1].Uuid.Length, data.Levels[2].Uuid.Length));
        // Three levels are loaded at this point, so index 5 exists again only after this call.
        data.LoadLocal();
        Assert.Equal("[Sunny meadow]    Jiggly  /  Honey  /  Flowers  /  Candy", data.Levels[5].AnswerString());
    }

    /// <summary>
    /// The answer comes first, followed by others in their order. The difficulty is the percentage
    /// kept, rounded down, but at least two and at most all: 60 percent of four is 2.4, so two
    /// remain. An answer that isn't among the options is not added.
    /// </summary>
    [Theory]
    [InlineData(100, "a b c d", "c", "c a b d")]
    [InlineData(50, "a b c d", "c", "c a")]
    [InlineData(60, "a b c d e", "b", "b a c")]
    [InlineData(60, "a b c d", "a", "a b")]
    [InlineData(200, "a b c", "c", "c a b")]
    [InlineData(0, "a b b a c", "b", "b a")]
    [InlineData(100, "a b", "z", "a b")]
    [InlineData(100, "", "z", "")]
    public void TheEasierItIsTheFewerWrongAnswersAreOffered(int difficulty, string options, string answer, string offered) =>
        Assert.Equal(offered, string.Join(' ', ChallengeData.Thin([.. options.Split(' ', StringSplitOptions.RemoveEmptyEntries)], answer, difficulty)));

    /// <summary>
    /// Three stars need every part right: 3 of 4 gives two. The first number is the fewest stars,
    /// so with 1 even nothing right earns a star, and one right part gives two.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 4, 2)]
    [InlineData(0, 1, 4, 1)]
    [InlineData(0, 0, 4, 0)]
    [InlineData(1, 0, 4, 1)]
    [InlineData(1, 1, 4, 2)]
    [InlineData(1, 3, 4, 2)]
    [InlineData(1, 4, 4, 3)]
    public void OnlyWhatIsAllRightGetsThreeStars(int least, int right, int parts, int stars) =>
        Assert.Equal(stars, QuestManager.StarsForShare(least, right, parts));

    /// <summary>
    /// No mistake leaves three stars and one among four parts leaves two. As many mistakes as parts
    /// still leave one.
    /// </summary>
    [Theory]
    [InlineData("", 4, 3)]
    [InlineData("1", 4, 2)]
    [InlineData("3 3", 2, 1)]
    [InlineData("5 9 7", 3, 1)]
    public void RefusedCardsCostStars(string mistakes, int parts, int stars) =>
        Assert.Equal(stars, QuestManager.StarsForMistakes([.. mistakes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)], parts));
}
