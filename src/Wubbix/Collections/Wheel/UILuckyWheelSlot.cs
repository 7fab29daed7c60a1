namespace Wubbix.Collections;

/// <summary>A place on the wheel's disc with a prize on it.</summary>
public sealed class UILuckyWheelSlot : Component
{
    private const float FromHub = 155, Size = 82, TextFromHub = 94, PictureOverText = 167;

    private static readonly Clip Calls = new Clip()
        .Scale(.12f, 1.4f, EaseFunc.QuadraticEaseOut).Scale(.3f, 1.1f).Scale(.42f, 1.34f).Scale(.6f, 1.15f).Turn(.1f, 10).Turn(.25f, -10).Turn(.4f, 8).Turn(.6f, 0);

    private readonly Image itemIcon = new();
    private readonly Label text = new(TextStyle.Number with { Size = 17, Weight = 155, SmallestSize = 11 });
    private readonly Node iconPlace = new("ItemIcon", Rect.Centre(Size, Size));

    private UILuckyWheelSlot() => iconPlace.Add(itemIcon);

    /// <param name="index">Counted clockwise from the pointer; the disc turns the other way.</param>
    public static UILuckyWheelSlot Build(int index)
    {
        var slot = new UILuckyWheelSlot();
        // White letters only stand out on the tomato pieces.
        if (index % 4 == 2) slot.text.Style = slot.text.Style with { Color = Palette.Paper };
        var node = new Node($"Slot{index}", Rect.Centre(0, 0))
        {
            slot, slot.iconPlace, new Node("Text", Rect.Centre(90, 30).Shift(0, TextFromHub)) { slot.text },
        };
        node.Angle = -index * 360f / LuckyWheelCreateData.SlotCount;
        return slot;
    }

    /// <summary>It is this one.</summary>
    public void Beckon() => iconPlace.Play(Calls);

    public void SetUI(LuckyWheelBonus bonus)
    {
        bonus.ShowOn(itemIcon);
        text.Text = bonus.Text;
        iconPlace.Rect!.Position = new(0, bonus.Text.Length > 0 ? PictureOverText : FromHub);
        iconPlace.Active = true;
    }

    /// <summary>Its prize has been taken off.</summary>
    public void CleanUI()
    {
        iconPlace.Active = false;
        text.Text = "";
    }
}
