/*
 * Checks the card that presents a new item, and its enhanced variant, on a bare canvas: what
 * claiming it gives, and how it travels. Flights advance only through Step, so positions can be
 * compared before and after landing.
 */
using System.Numerics;
using Engine.Tests;
using Wubbix.Pet;

namespace Wubbix.Tests.Progress;

public class NewItemCardTests : InterfaceFixture
{
    private static readonly Vector3 Goal = new(2, 3, 0);

    [Fact]
    public void It_gives_what_it_shows_last()
    {
        Scene.Add(new Node("UserData") { new UserData() });
        var card = NewItemCard.Build(Rect.Centre(100, 100));
        Canvas.Add(card.Node);
        card.SetCoins(200);
        Assert.Equal((1.01f, 200), (card.OnClaim(), UserData.Coins));
        card.SetElement(CreateData.Instance.AllProtoColors["BerryPink"]);
        // The colour replaces the coins set before: claiming puts it on the pet and leaves the
        // coins at 200.
        Assert.Equal((.2f, 200, "BerryPink"), (card.OnClaim(), UserData.Coins, WubbixManager.CurrentColor));
    }

    [Fact]
    public void It_flies_to_its_goal()
    {
        var card = NewItemCard.Build(Rect.Centre(100, 100));
        Canvas.Add(card.Node);
        card.Fly(default, Goal);
        Step(3);
        Assert.NotEqual(Goal, card.Node.Position);
        Step(2);
        Assert.Equal(0, Vector3.Distance(Goal, card.Node.Position), .001f);
    }

    [Fact]
    public void One_that_crouches_first_arrives_later()
    {
        var card = NewItemCardEnhanced.Build(Rect.Centre(100, 100));
        Canvas.Add(card.Node);
        card.FlyWithCurve(default, Goal, 1.2f);
        Step();
        // The flight has begun, but the card still crouches at its start. It is in the air after
        // thirteen steps and down after fifteen.
        Assert.Equal((true, 0), (card.IsDuringFly, card.Node.Position.Length()));
        Step(12);
        Assert.True(card.IsDuringFly);
        Step(2);
        Assert.False(card.IsDuringFly);
        Assert.Equal(0, Vector3.Distance(Goal, card.Node.Position), .001f);
    }
}
