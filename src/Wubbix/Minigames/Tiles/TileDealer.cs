namespace Wubbix.Minigames;

/// <summary>Lays pictures onto tiles so that every board can be cleared.</summary>
/// <param name="random">The game's dice.</param>
public sealed class TileDealer(Random random)
{
    /// <summary>Pictures to choose from, for each triple.</summary>
    private const float Variety = 1.7f;

    /// <param name="places">Of all tiles.</param>
    /// <param name="pictureCount">How many pictures there are.</param>
    /// <param name="repeats">Whether a picture may come for more than one triple while others are left.</param>
    /// <returns>In the order in which they can be taken, three equal ones after the other.</returns>
    public List<(LevelDesignTile Place, int Picture)> Deal(IReadOnlyCollection<LevelDesignTile> places, int pictureCount, bool repeats)
    {
        var order = new DependenciesStructure<LevelDesignTile>(places, static (a, b) => a.Covers(b)).GetPossibleSequence(random);
        int triples = places.Count / 3;
        var pictures = ChooseNumbers(Math.Min((int)MathF.Ceiling(Variety * triples), pictureCount), triples, repeats);
        return [.. order.Select((place, i) => (place, pictures[i / 3]))];
    }

    /// <summary>Numbers below a limit. What has come already comes again less and less often; all come when there are too few.</summary>
    internal List<int> ChooseNumbers(int limit, int count, bool repeats)
    {
        List<int> chosen = limit < count ? [.. Enumerable.Range(0, limit)] : [];
        repeats |= limit < count;
        while (chosen.Count < count)
        {
            int number = random.Next(limit), before = chosen.Count(other => other == number);
            if (before == 0 || repeats && random.NextSingle() < 1f / (before + 3)) chosen.Add(number);
        }
        return chosen;
    }
}
