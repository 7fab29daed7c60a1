using System.Numerics;
using Wubbix.Gallery;
using Wubbix.Pet;

namespace Wubbix.Slime;

/// <summary>The room in which slime is cooked, behind the slime that lies in the bowl. Places count from the middle of the bowl.</summary>
public sealed class Kitchen : Component, IUpdated
{
    /// <summary>A unit of the drawing boards in the world: there the slime in the bowl is 416 wide.</summary>
    public const float Pixel = Slimer.BowlRadius / 208;

    private const float TableEdge = 118, EyesHeight = 295, ShelfHeight = 298, ShelfDistance = 248;

    // Of the wall and the table. Wider windows see them larger.
    private const float DrawnWidth = 2600, SeenAtMost = 2560;

    // A finger so far from the face turns the eyes all the way.
    private const float FarAway = 260;

    // The hat is late by so much of its way each second, and leans with the pet's eyes.
    private const float HatSpeed = 12, HatLean = 4, HatTurn = -7;

    private const string Hill = "M-240 290C-240 0 -176 -180 0 -180C176 -180 240 0 240 290Z";

    private static readonly (string, float)[] Glints =
        [("M-200 -6C-192 -52 -174 -90 -150 -116", 14), ("M-128 -134v.1", 13), ("M174 -84C187 -64 196 -40 201 -16", 9)];

    private static readonly Clip Happy = new Clip().Y(.12f, 12, EaseFunc.SineEaseOut).Y(.26f, 0, EaseFunc.SineEaseIn).ScaleY(.34f, .96f).ScaleY(.46f, 1);

    private readonly FacePortrait face = new() { Mood = "content", HasMouth = false };
    private readonly Node hat = new("Hat", Rect.Centre(168, 168).Shift(-4, 222)) { new Image("accessories/chef-hat") { Style = PictureStyle.WithEdge(7, 168) } };
    private readonly Node pet;
    private readonly Node wall = new("Wall", Rect.Centre(DrawnWidth, 845).PivotAt(.5f, 0).Shift(0, TableEdge - 30)) { new Image("kitchen/wall-kitchen") { Style = PictureStyle.Plain } };
    private readonly Node table = new("Table", Rect.Centre(DrawnWidth, 975).PivotAt(.5f, 1).Shift(0, TableEdge)) { new Image("kitchen/table-kitchen") { Style = PictureStyle.WithEdge(7, DrawnWidth) } };

    // From the inside out: narrow windows cut the outer ones off.
    private readonly CanisterHolder[] jars = [new(), new(), new(), new()];

    private Kitchen() => pet = new Node("PetBehindTable", Rect.Centre(480, 470).Shift(0, EyesHeight))
    {
        new Node("Hill", Rect.Centre(480, 470)) { new Gel(Hill, Glints) },
        new Node("Face", Rect.Centre(0, 0)) { face },
        hat,
    };

    /// <summary>To be shown behind everything else of its scene.</summary>
    public static Node Build()
    {
        var kitchen = new Kitchen();
        (kitchen.pet.Scale, kitchen.face.Node.Scale) = (.8f, .9f);
        var node = new Node("Kitchen")
        {
            kitchen,
            kitchen.wall,
            Shelf("ShelfLeft", -ShelfDistance, kitchen.jars[2], kitchen.jars[0]), Shelf("ShelfRight", ShelfDistance, kitchen.jars[1], kitchen.jars[3]),
            kitchen.pet,
            kitchen.table,
            new Node("Bowl", Rect.Centre(464, 498).Shift(0, -17)) { new Image("kitchen/bowl") { Style = PictureStyle.WithEdge(6, 498) } },
        }.Hidden();
        node.Scale = Pixel;
        return node;
    }

    /// <summary>The pet likes what was chosen.</summary>
    public void Cheer() => pet.Play(Happy);

    public void Update()
    {
        if (Camera.Main is { } camera) wall.Scale = table.Scale = MathF.Max(1, camera.WorldSize.X / Pixel / SeenAtMost);
        face.Glance = Glance();
        float turn = HatTurn + HatLean * face.Glance.X;
        hat.Angle += (turn - hat.Angle) * Math.Min(1, HatSpeed * Clock.Delta);
    }

    /// <summary>To the finger, and else into the bowl.</summary>
    private Vector2 Glance()
    {
        var bowl = new Vector2(0, 1);
        if (Stage.Fingers.Active is not [var finger, ..] || Camera.Main is not { } camera) return bowl;
        var way = camera.ToNode(finger.Position, face.Node);
        return Vector2.Clamp(new Vector2(way.X, -way.Y) / FarAway, -Vector2.One, Vector2.One);
    }

    /// <summary>The player's own slimes come first.</summary>
    protected override void OnEnable()
    {
        foreach (var (jar, slime) in jars.Zip(SlimeGalleryBasic.Instance.SlimeListElems))
        {
            jar.Set(slime.Texture, "", slime.CanisterID);
            jar.Node.Get<Button>()!.Clicked = () => SlimeCreator.Instance?.ShowAgain(slime);
        }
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
