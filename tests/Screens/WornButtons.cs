using Wubbix.Pet;

namespace Screens;

/// <summary>Stickers of the dress room in each state, and the price tag of what the pet tries on.</summary>
[Exhibits]
static class WornButtons
{
    public static void OfEveryKind(Stand stand)
    {
        stand.Background = Palette.Cream;
        var data = CreateData.Instance;
        CreateElement[] elements = [data.PetAccessories[1], data.PetAccessories[2], data.Decos[1], data.Protos[0], data.ProtoColors[2], data.IrisColors[0], data.PetAccessories[3], data.Decos[2]];
        for (int i = 0; i < elements.Length; i++)
        {
            var node = CustomizeElementButton.BuildWorn();
            node.Rect!.Position = new(-201 + i % 4 * 134, 400 - i / 4 * 135);
            stand.Canvas.Add(node);
            var button = node.Get<CustomizeElementButton>()!;
            // The road isn't there to tell.
            elements[i].Cost = 100;
            button.SetElement(elements[i]);
            if (i < 6) elements[i].MPUnlock();
            if (i < 2) elements[i].AlbumUnlock();
            button.Refresh();
            button.SetSelected(i == 1);
        }
        var spot = PaySpot.Build();
        stand.Canvas.Add(spot);
        stand.Step();
        spot.Get<PaySpot>()!.Show(stand.Canvas.GetAllBelow<CustomizeElementButton>()[2]);
    }
}
