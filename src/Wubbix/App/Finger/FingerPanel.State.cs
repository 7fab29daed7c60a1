/*
 * Lists the states that Update and SetState switch on, and the ways of pointing. A request waits
 * in DELAY before its own state; a path then alternates between PATH and PATH_STOP until PATH_OUT.
 */
namespace Wubbix.App;

public sealed partial class FingerPanel
{
    public enum State
    {
        OFF = 0,
        DELAY = 1,
        DRAG_PLAY = 2,
        DRAG_STIR = 3,
        POINT_BUTTON = 4,
        CLICK_AND_GO = 5,
        PATH_IN = 6,
        PATH = 7,
        PATH_STOP = 8,
        PATH_OUT = 9,
        SWIPE_RIGHT = 10,
        SWIPE_LEFT = 11,
        SWIPE_UP = 12,
        SWIPE_DOWN = 13,
    }

    /// <summary>How the hand points; the names are those of its movements.</summary>
    public enum PointType
    {
        PointUp = 0,
        PointDown = 1,
        PointUpFromLeft = 2,
        Click = 3,
        ClickShort = 4,
        PointDownFromLeft = 5,
    }
}
