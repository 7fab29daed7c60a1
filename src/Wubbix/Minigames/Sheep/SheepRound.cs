namespace Wubbix.Minigames;

/// <summary>How many sheep there are to count, and in what time.</summary>
/// <param name="Count">Sheep on the hills.</param>
/// <param name="Answers">Three different numbers, one of them right.</param>
/// <param name="Seconds">Time to answer.</param>
public sealed record SheepRound(int Count, int[] Answers, float Seconds)
{
    // From so many sheep on there are never only a few.
    private const int Many = 10;

    // How often a wrong answer is close to the right one, above it or below.
    private const float CloseChance = .7f;
    private const int Close = 3;

    private const float FirstSeconds = 10, LastSeconds = .5f;
    private const int LastRound = 25;

    /// <param name="index">From 0.</param>
    /// <param name="sheepCount">How many sheep there are at all.</param>
    public static SheepRound Roll(int index, int sheepCount, Random random)
    {
        int limit = Math.Min(sheepCount, 3 * index + 5);
        int least = limit > Many ? random.Next(2, limit - 5) : 2;
        int count = random.Next(least, limit);
        return new(count, RollAnswers(count, least, limit, random), Easings.Apply(FirstSeconds, LastSeconds, index, LastRound, EaseFunc.SineEaseInOut));
    }

    private static int[] RollAnswers(int count, int least, int limit, Random random)
    {
        var wrong = Enumerable.Range(least, limit - least).Where(number => number != count).ToList();
        int step = random.Next(1, Close + 1);
        int second = Has(count + step) ? count + step : Has(count - step) ? count - step : wrong[random.Next(wrong.Count)];
        wrong.Remove(second);
        int[] answers = [count, second, wrong[random.Next(wrong.Count)]];
        random.Shuffle(answers);
        return answers;

        bool Has(int number) => random.NextSingle() < CloseChance && wrong.Contains(number);
    }
}
