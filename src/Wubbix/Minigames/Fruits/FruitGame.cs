using System.Numerics;

namespace Wubbix.Minigames;

/// <summary>The crate: fruits fall in, two equal ones become the next larger one, and when they rest above the line it is over.</summary>
public sealed partial class FruitGame : Component, IUpdated
{
    /// <summary>Of the largest fruit.</summary>
    public const int MAX_TYPE = FruitBasket.Count - 1;

    private const int MostPendingDrops = 10;

    // Seconds.
    private const float NextFruit = .5f, Growing = .5f, HastyGrowing = .1f, AIPause = 2;

    private readonly FruitGameManager manager;
    private readonly FruitBasket basket = DataFile.Read<FruitBasket>("data/minigames/fruit.json", static basket => basket.IsPlayable);
    private readonly FruitSpawner fruitSpawner;

    /// <summary>Equal fruits that began to touch in this frame, by the number of their touch.</summary>
    private readonly Dictionary<int, (Fruit One, Fruit Other)> frameCollisions = [];

    private Fruit? currentFruit;
    private int nextFruitType, pendingDrops;

    public IEnumerable<Fruit> Fruits => fruitSpawner.All.Where(static fruit => fruit.Node.Active);

    // ---- the manager's side

    public void StartGame()
    {
        Clear();
        DrawNextType();
        SpawnFruitToDrop();
    }

    public void Clear()
    {
        StopRoutines();
        fruitSpawner.SetAllInactive();
        frameCollisions.Clear();
        topDetector.Clear();
        mover.Release();
        (currentFruit, pendingDrops) = (null, 0);
    }

    /// <summary>The crate is full.</summary>
    public void ShakeFruit(float seconds)
    {
        foreach (var fruit in fruitSpawner.All)
            if (fruit.Node.Active && fruit != currentFruit) fruit.Shake(seconds);
        pet.React("surprised", seconds);
    }

    /// <summary>The hand slides along with the drop.</summary>
    public void ShowHowTo() => FingerPanel.Instance?.SwipeSample(Direction.Right, 1, mover.SpawnPoint);

    /// <summary>Drops one fruit after the other without the player.</summary>
    public void LetAIPlay() => Run(AIPlay());

    private IEnumerator<Wait> AIPlay()
    {
        while (manager.IsPlaying)
        {
            mover.AimAtEqual(body => body.Get<Fruit>() is { } fruit && fruit.Type == currentFruit?.Type);
            yield return Wait.Seconds(AIPause);
        }
    }

    // ---- frames

    public void Update()
    {
        HandleCollisions();
        HoldFruit();
        LeanOver();
    }

    // ---- dropping

    /// <summary>While no fruit is ready the wish is kept.</summary>
    public void DropFruit()
    {
        if (!manager.IsPlaying) return;
        if (currentFruit is not { Resizing: false } fruit)
        {
            pendingDrops = Math.Min(pendingDrops + 1, MostPendingDrops);
            return;
        }
        currentFruit = null;
        fruit.Node.MoveTo(fruitHolder);
        fruit.Drop();
        fruit.ShowAltFace();
        pet.LookAt(fruit.Node);
        mover.Swing();
        marker.HideMarker(NextFruit);
        GameUtils.DelayedActionInvoke(this, SpawnFruitToDrop, NextFruit);
    }

    private void SpawnFruitToDrop()
    {
        if (!manager.IsPlaying) return;
        currentFruit = fruitSpawner.GetFruit(nextFruitType, pendingDrops > 0 ? HastyGrowing : Growing);
        currentFruit.Hold();
        currentFruit.Node.MoveTo(mover.SpawnPoint, keepWorldPlace: false);
        HoldFruit();
        DrawNextType();
    }

    private void DrawNextType()
    {
        nextFruitType = FruitSpawner.GetFruitPreview();
        manager.FruitProgressPanel.UpdatePreview(basket.Fruits[nextFruitType]);
    }

    /// <summary>The waiting fruit hangs from the tip of the drop, however large it is by now.</summary>
    private void HoldFruit()
    {
        if (currentFruit is not { } fruit) return;
        float radius = fruit.Radius / GameBoard.Pixel;
        fruit.Node.LocalPosition = new(0, Overlap - FruitRoof.DropLength - radius, 0);
        mover.UpdateLimits(radius);
        if (fruit.Resizing || pendingDrops == 0) return;
        pendingDrops--;
        DropFruit();
    }

    // ---- merging

    private void OnSameCollision(int touch, Fruit one, Fruit other)
    {
        if (manager.IsPlaying) frameCollisions.TryAdd(touch, (one, other));
    }

    private void HandleCollisions()
    {
        foreach (var (one, other) in frameCollisions.Values)
        {
            // A fruit that touches two equal ones at once takes only the first.
            if (one.Node.Active && other.Node.Active && one.Type == other.Type) Merge(one, other);
        }
        frameCollisions.Clear();
    }

    private void Merge(Fruit one, Fruit other)
    {
        var (type, place) = (one.Type, Vector3.Lerp(one.Node.Position, other.Node.Position, .5f));
        fruitSpawner.PutBack(one);
        fruitSpawner.PutBack(other);
        float radius = basket.Fruits[Math.Min(type + 1, MAX_TYPE)].Radius;
        manager.ItemsMerged(place + new Vector3(0, radius * GameBoard.Pixel, 0), type);
        AudioManager.Instance.Play(basket.Fruits[type].SoundName);
        VFXManager.Instance?.Show("FruitsMerge", place).SetScaleFactor(radius / RaysRadius);
        if (type < MAX_TYPE) pet.LookAt(AddFruit(type + 1, place).Node);
        if (type >= FruitSpawner.DroppedTypes - 1) pet.Cheer();
    }

    /// <summary>Grows right there, and pushes others aside.</summary>
    internal Fruit AddFruit(int type, Vector3 place)
    {
        var fruit = fruitSpawner.GetFruit(type, Growing);
        fruit.Node.Position = place;
        fruit.Drop();
        return fruit;
    }
}
