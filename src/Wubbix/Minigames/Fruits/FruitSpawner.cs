namespace Wubbix.Minigames;

/// <summary>Has every fruit that was ever made, and gives them out again.</summary>
/// <param name="same">Told when two equal ones touch.</param>
internal sealed class FruitSpawner(Node fruitHolder, FruitBasket basket, Action<int, Fruit, Fruit> same)
{
    /// <summary>The pet only has the smaller ones, all equally often.</summary>
    public const int DroppedTypes = 5;

    /// <summary>What the remote value for the size is when nothing is set.</summary>
    private const float UsualScale = 1.2f;

    private readonly float scale = FirebaseHelper.GetFloat("FruitGameFruitScale", UsualScale) / UsualScale;
    private readonly Pool<Fruit> fruitPool = new(fruitHolder, () => Build(same));

    public IReadOnlyList<Fruit> All => fruitPool.All;

    /// <summary>The type of a fruit to come.</summary>
    public static int GetFruitPreview() => Stage.Current.Random.Next(DroppedTypes);

    /// <param name="seconds">Until it has grown.</param>
    public Fruit GetFruit(int type, float seconds)
    {
        var fruit = fruitPool.Take();
        fruit.Init(type, basket.Fruits[type], scale, seconds);
        return fruit;
    }

    public void PutBack(Fruit fruit) => fruitPool.PutBack(fruit);

    public void SetAllInactive() => fruitPool.PutBackAll();

    /// <summary>Draws ahead what the game will show.</summary>
    public void Prepare()
    {
        for (int type = 0; type < basket.Fruits.Length; type++)
        {
            var fruit = GetFruit(type, 0);
            fruit.PreparePictures();
            PutBack(fruit);
        }
    }

    private static Fruit Build(Action<int, Fruit, Fruit> same)
    {
        var fruit = Fruit.Build();
        fruit.OnSameCollision = same;
        return fruit;
    }
}
