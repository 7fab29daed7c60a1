namespace Wubbix.Pet;

/// <summary>What the pet wears, on a portrait of its face.</summary>
public sealed class PortraitAccessory : Component
{
    private readonly Image image = new();

    /// <summary>For a child of the portrait's node.</summary>
    public static Node Build()
    {
        var accessory = new PortraitAccessory();
        return new("Accessory", Rect.Centre(0, 0)) { accessory, accessory.image };
    }

    protected override void OnEnable()
    {
        var worn = CreateData.Instance.AllPetAccessories.GetValueOrDefault(WubbixManager.CurrentPetAccessory)?.Worn;
        image.Name = worn?.Image;
        if (worn is null) return;
        image.Style = PictureStyle.WithEdge(6, worn.Size);
        Node.Rect!.Size = new(worn.Size);
        Node.Rect.Position = new(worn.X, -worn.Y - Below(worn.Anchor));
        Node.Angle = -worn.Turn;
    }

    /// <summary>How far the place lies below the eyes.</summary>
    private static float Below(string anchor) => anchor switch
    {
        "AnchorNose" => 66,
        "AnchorChin" => 226,
        _ => 0,
    };
}
