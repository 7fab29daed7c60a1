/*
 * Turns a level into falling tiles. Deal fetches the places, lets TileDealer put pictures on them,
 * lays a pooled item on each, and then builds the dependencies by which PressItem frees further
 * tiles. It only appends to itemsInLevel, so the list must be empty beforehand; Begin sees to
 * that.
 */
namespace Wubbix.Minigames;

public sealed partial class SortingGameFlow
{
    // Seconds that a tile falls, and by how much each layer comes later.
    private const float ShortestFall = 1 / 3f, LongestFall = 2 / 3f;

    private (float Time, float Coin)? bonusChances;

    private static bool IsTilesDependent(PickableItem upper, PickableItem lower) => upper.Place.Covers(lower.Place);

    /// <summary>No round has to wait for its pictures.</summary>
    protected override void OnStart()
    {
        // One borrowed tile prepares the art of all sprites and goes back to the pool before a
        // round is dealt.
        var sample = tilesPool.Take();
        sample.Prepare([.. Manager.GameSettings.ItemsSprites.Select(Art)]);
        tilesPool.PutBack(sample);
    }

    private static string Art(string sprite) => "minigames/tiles/" + sprite;

    private void Deal(LevelData level, bool hasBonusTiles)
    {
        var settings = Manager.GameSettings;
        var places = settings.GetPlaces(level);
        var deal = new TileDealer(Stage.Random).Deal(places, settings.ItemsSprites.Length, repeats: !isTutorial);
        // Tells which places start free while the items are still being made; the items' own
        // structure needs the full list and so comes after the loop.
        var free = new DependenciesStructure<LevelDesignTile>(places, static (a, b) => a.Covers(b));
        for (int i = 0; i < deal.Count; i++)
        {
            var (place, picture) = deal[i];
            var item = tilesPool.Take();
            // The dealer returns equal pictures three in a row, so i % 3 == 0 is the first of each
            // triple, and a triple carries one bonus at most.
            item.Lay(LayerOf(place), place, Art(settings.ItemsSprites[picture]), i % 3 == 0 && hasBonusTiles ? ChooseBonusType() : PickableItem.BonusT.NONE,
                free.IsFree(place), ShortestFall + (LongestFall - ShortestFall) * Stage.Random.NextSingle());
            itemsInLevel.Add(item);
        }
        dependencies = new DependenciesStructure<PickableItem>(itemsInLevel, IsTilesDependent);
        AudioManager.Instance.Play("CardsDraw", .2f);
    }

    private PickableItem.BonusT ChooseBonusType()
    {
        // Read at the first throw and then kept, even if reading failed.
        var (time, coin) = bonusChances ??= ReadBonusChances();
        float dice = Stage.Random.NextSingle();
        // One throw decides between both bonuses: with chances of 0.1 each, .05 gives TIME, .15
        // gives COIN and .5 gives NONE.
        return dice < time ? PickableItem.BonusT.TIME : dice < time + coin ? PickableItem.BonusT.COIN : PickableItem.BonusT.NONE;
    }

    private static (float Time, float Coin) ReadBonusChances()
    {
        string text = FirebaseHelper.GetString("TilesBonusProbability", "0.1, 0.1");
        if (GameUtils.SplitToFloats(text) is [var time, var coin, ..]) return (time, coin);
        AppManager.CrashlyticsLog("Ruzor Arizo: Problem with reading from param TilesBonusProbability. Had to use default settings: " + text);
        // Both chances are 0, and the dice never fall below 0, so no tile gets a bonus.
        return default;
    }
}
