using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>The room in which slime is cooked, behind the slime that lies in the bowl. Places count from the middle of the bowl.</summary>
public sealed class Kitchen : Component, IUpdated
{
    /// <summary>Where it stands.</summary>
    public enum Place
    {
        /// <summary>At home, where the player makes what they like.</summary>
        Home,

        /// <summary>On the stage of the recipe quest.</summary>
        Show,

        /// <summary>Where a color hides in the slime.</summary>
        Riddle,
    }

    /// <summary>A unit of the drawing boards in the world: there the slime in the bowl is 416 wide.</summary>
    public const float Pixel = Slimer.BowlRadius / 208;

    private const float TableEdge = 118, EyesHeight = 295, ShelfHeight = 298, ShelfDistance = 248;

    // Of the wall and the table. Wider windows see them larger.
    private const float DrawnWidth = 2600, SeenAtMost = 2560;

    private readonly Cook pet = new("PetBehindTable", Rect.Centre(480, 470).Shift(0, EyesHeight), .8f);
    private readonly Magnifier magnifier;
    private readonly Image wallPicture = new() { Style = PictureStyle.Plain }, tablePicture = new() { Style = PictureStyle.WithEdge(7, DrawnWidth) };
    private readonly Node wall, table;
    private readonly Node shelves = new("Shelves", Rect.Centre(0, 0));
    private readonly Node valance = new("Valance", Rect.Centre(2420, 220).PivotAt(.5f, 1)) { new Image("kitchen/valance") { Style = PictureStyle.WithEdge(6, 2420) } };

    // From the inside out: narrow windows cut the outer ones off.
    private readonly CanisterHolder[] jars = [new(), new(), new(), new()];

    private Kitchen()
    {
        wall = new("Wall", Rect.Centre(DrawnWidth, 845).PivotAt(.5f, 0).Shift(0, TableEdge - 30)) { wallPicture };
        table = new("Table", Rect.Centre(DrawnWidth, 975).PivotAt(.5f, 1).Shift(0, TableEdge)) { tablePicture };
        magnifier = new(pet);
        pet.Node.Add(magnifier.Node);
        shelves.Add(Shelf("ShelfLeft", -ShelfDistance, jars[2], jars[0]));
        shelves.Add(Shelf("ShelfRight", ShelfDistance, jars[1], jars[3]));
    }

    /// <summary>To be shown behind everything else of its scene.</summary>
    public static Node Build()
    {
        var kitchen = new Kitchen();
        var node = new Node("Kitchen")
        {
            kitchen, kitchen.wall, kitchen.shelves, kitchen.valance, kitchen.pet.Node, kitchen.table,
            new Node("Bowl", Rect.Centre(464, 498).Shift(0, -17)) { new Image("kitchen/bowl") { Style = PictureStyle.WithEdge(6, 498) } },
        }.Hidden();
        node.Scale = Pixel;
        return node;
    }

    /// <summary>Has the room at home drawn beside the frames.</summary>
    /// <param name="cameraSize">From how far it will be seen.</param>
    public IEnumerator<Wait> Prepare(float cameraSize)
    {
        for (int i = 0; i < jars.Length; i++)
        {
            if (Node.Active) yield break;
            FillJar(i);
            yield return Wait.Frame;
        }
        if (Node.Active || Camera.Main is not { } camera) yield break;
        Furnish(Place.Home);
        float zoom = camera.Size / cameraSize;
        FitRoom(camera.WorldSize.X / zoom);
        Image.PrepareBelow(Node, zoom);
    }

    public void Open(Place place)
    {
        Furnish(place);
        pet.Mood = "content";
        Node.Active = true;
    }

    private void Furnish(Place place)
    {
        (wallPicture.Name, tablePicture.Name) = place switch
        {
            Place.Show => ("kitchen/wall-show", "kitchen/table-show"),
            Place.Riddle => ("kitchen/wall-riddle", "kitchen/table-riddle"),
            _ => ("kitchen/wall-kitchen", "kitchen/table-kitchen"),
        };
        shelves.Active = place == Place.Home;
        valance.Active = place == Place.Show;
        magnifier.Node.Active = place == Place.Riddle;
        pet.HasHat = place != Place.Riddle;
    }

    public void Close() => Node.Active = false;

    /// <summary>Name of a face in data/face/poses.json.</summary>
    public string PetMood { set => pet.Mood = value; }

    /// <summary>The search is over.</summary>
    public void PutLensDown() => magnifier.Lower();

    /// <summary>The pet likes what was chosen.</summary>
    public void Cheer() => pet.Cheer();

    /// <summary>The room fills the window, and its valance hangs from the upper edge.</summary>
    public void Update()
    {
        if (Camera.Main is not { } camera) return;
        FitRoom(camera.WorldSize.X);
        valance.LocalPosition = new(0, (camera.Node.Position.Y + camera.WorldSize.Y / 2) / Pixel + 60, 0);
    }

    protected override void OnEnable()
    {
        for (int i = 0; i < jars.Length; i++) FillJar(i);
    }

    private void FitRoom(float seen) => wall.Scale = table.Scale = MathF.Max(1, seen / Pixel / SeenAtMost);

    /// <summary>The player's own slimes come first.</summary>
    private void FillJar(int index)
    {
        var slimes = SlimeGalleryBasic.Instance.SlimeListElems;
        if (index >= slimes.Count) return;
        var slime = slimes[index];
        jars[index].Set(slime.Texture, "", slime.CanisterID);
        jars[index].Node.Get<Button>()!.Clicked = () => SlimeCreator.Instance?.ShowAgain(slime);
    }

    private static Node Shelf(string name, float x, params CanisterHolder[] jars)
    {
        const float JarScale = .36f, JarDistance = 30, JarHeight = 47;
        var shelf = new Node(name, Rect.Centre(0, 0).Shift(x, ShelfHeight));
        for (int i = 0; i < jars.Length; i++)
        {
            var place = new Node("JarPlace", Rect.Centre(0, 0).Shift((2 * i - 1) * JarDistance, JarHeight))
            {
                new Node("Jar", Rect.Centre(Canister.Width, Canister.Height)) { jars[i], new Button(), new ButtonSound() },
            };
            place.Scale = JarScale;
            shelf.Add(place);
        }
        shelf.Add(new Node("Board", Rect.Centre(124, 16)) { new Image("kitchen/shelf") { Style = PictureStyle.WithEdge(5, 124) } });
        return shelf;
    }
}
