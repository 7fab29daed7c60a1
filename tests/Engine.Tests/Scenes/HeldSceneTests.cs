/*
 * Checks that a hold stops a scene's updates, waits, tweens and physics together, while nodes in
 * Stage.Scenes.Lasting go on. One component runs in the held scene and its twin in the lasting
 * one, and both count frames and waits.
 */
namespace Engine.Tests;

public class HeldSceneTests : StageFixture
{
    private sealed class Moving : Component, IUpdated
    {
        public int Frames { get; private set; }
        public int Ticks { get; private set; }

        public void Update() => Frames++;

        protected override void OnStart() => Run(Tick());

        private IEnumerator<Wait> Tick()
        {
            while (true)
            {
                yield return Wait.Seconds(1);
                Ticks++;
            }
        }
    }

    [Fact]
    public void A_held_scene_loses_no_time_and_others_go_on()
    {
        var (held, popup, ball) = (new Moving(), new Moving(), new Body());
        var node = new Node("Game") { held };
        Scene.Add(node);
        Scene.Add(new Node("Ball") { new CircleShape(1), ball });
        Stage.Scenes.Lasting.Add(new Node("Popup") { popup });
        float way = 0;
        Tween.Run(node, 4, share => way = share, EaseFunc.Linear);
        Step(9);
        var before = (held.Frames, way, ball.Node.Position);
        Scene.HoldCount++;
        Step(50);
        Assert.Equal(before, (held.Frames, way, ball.Node.Position));
        // The popup's waits ran on through all 59 frames; the held one has had 9.
        Assert.Equal((0, 5), (held.Ticks, popup.Ticks));
        Scene.HoldCount--;
        Step(1);
        // Ten frames of its own are still too few for the wait and twelve are enough, so the 50
        // held ones count for nothing.
        Assert.Equal(0, held.Ticks);
        Step(2);
        Assert.Equal(1, held.Ticks);
        Assert.True(ball.Node.Position.Y < before.Position.Y && way > before.way);
    }
}
