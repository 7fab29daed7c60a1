/*
 * Checks that touches reported between two frames are spread over the frames that follow, so that
 * a fast tap or move isn't lost. The tests report straight to `Stage.Fingers` and step one frame
 * at a time.
 */
namespace Engine.Tests;

public class FingersTests : StageFixture
{
    [Fact]
    public void A_quick_tap_is_down_in_one_frame_and_up_in_the_next()
    {
        int downs = 0, ups = 0;
        Stage.Fingers.Down += _ => downs++;
        Stage.Fingers.Up += _ => ups++;
        Stage.Fingers.Press(0, new(10, 20));
        Stage.Fingers.Lift(0, new(11, 20));
        Step();
        // The lift is already reported but held back, so that the finger is seen down for one
        // frame.
        Assert.Equal((1, 0, 1), (downs, ups, Stage.Fingers.Count));
        Step();
        Assert.Equal((1, 1, 0), (downs, ups, Stage.Fingers.Count));
        Step();
        Assert.Equal((1, 1), (downs, ups));
    }

    [Fact]
    public void A_fast_finger_is_felt_where_it_went_down()
    {
        Stage.Fingers.Press(0, new(10, 20));
        Stage.Fingers.Move(0, new(90, 20));
        Step();
        Assert.Equal(new(10, 20), Assert.Single(Stage.Fingers.Active).Position);
        Step();
        // The move arrives one frame late, as 90 - 10 = 80.
        Assert.Equal(new(80, 0), Assert.Single(Stage.Fingers.Active).Movement);
    }
}
