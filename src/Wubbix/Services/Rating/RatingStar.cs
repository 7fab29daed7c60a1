/*
 * Draws one star as two pictures, lit and unlit, of which IsLit shows one at a time, and reports
 * taps to its owner.
 */
namespace Wubbix.Services;

/// <summary>One of the stars in a row that the player taps to say how many.</summary>
internal sealed class RatingStar(int at, Action onTap)
{
    private const float Distance = 98, Lit = 98, Unlit = 88;

    private readonly Node lit = new Node("Lit", Rect.Centre(Lit, Lit)) { new Image("marks/star") }.Hidden(), unlit = new("Unlit", Rect.Centre(Unlit, Unlit)) { new Image("marks/star-empty") };
    private Node node = null!;

    public bool IsLit { set => (lit.Active, unlit.Active) = (value, !value); }

    public Node Build()
    {
        node = new("Star" + (at + 1), Rect.Centre(Distance, Distance).Shift((at - 2) * Distance, 0)) { new Button(onTap), new ButtonSound(), unlit, lit };
        // Fans the row of five out around the star at 2: the angles are 6, 3, 0, -3 and -6.
        node.Angle = (2 - at) * 3;
        return node;
    }

    public void Hop(float after) => lit.Play(new Clip().Scale(after, 1, Ease.Hold).Scale(after + .06f, 1.15f, EaseFunc.QuadraticEaseOut).Scale(after + .2f, 1));
}
