/*
 * Keeps a count for each element in the preferences store. Overloads that take an element work out
 * its key and hand over to those that take a key.
 */
namespace Wubbix.Progress;

/// <summary>How much the player has of each element.</summary>
public sealed partial class UserData
{
    public const string INVENTORY_KEY = "inventory";

    /// <summary>
    /// Type "food" and name "apple" give "inventory.food.apple".
    /// </summary>
    public string ElementInventoryKey(string type, string name) => $"{INVENTORY_KEY}.{type}.{name}";
    public string ElementInventoryKey(CreateElement element) => element.StoredKey(INVENTORY_KEY);

    public int GetElementInventory(CreateElement element) => GetElementInventory(ElementInventoryKey(element));
    public int GetElementInventory(string key) => Stored.GetInt(key);

    public void SetElementInventory(CreateElement element, int count) => SetElementInventory(ElementInventoryKey(element), count);
    public void SetElementInventory(string key, int count) => Store(key, count);

    /// <summary>
    /// Also marks the element as tried, which SetElementInventory alone doesn't do.
    /// </summary>
    public void AddElementToInventory(CreateElement element, int count = 1)
    {
        element.WasTried = true;
        SetElementInventory(element, GetElementInventory(element) + count);
    }

    /// <summary>
    /// Taking from an empty stock leaves 0. SetElementInventory itself has no such floor.
    /// </summary>
    public void RemoveElementFromInventory(CreateElement element) => SetElementInventory(element, Math.Max(0, GetElementInventory(element) - 1));
}
