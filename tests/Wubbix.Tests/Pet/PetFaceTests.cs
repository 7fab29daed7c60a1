/*
 * Checks the pet's face on a stage that the tests step by hand, 1/30 second at a time. The
 * constructor fills the needs, adds a camera, a slime and the face to the lasting scenes, and lets
 * the face appear. Tests then call the face or press fingers, step the host, and read the result
 * from the animator's layers and numbers or from the face's own queries. Needs and instances are
 * static, so the constructor sets the needs anew for each test.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Wubbix.Tests.Pet;

/// <summary>The face on a live slime, 100 pixels for each unit of the world.</summary>
public sealed class PetFaceTests : IDisposable
{
    private readonly QuietHost host = new(1000, 1000) { TimeStep = 1 / 30f };
    private readonly PetFace face;
    private readonly FaceAnimator animator;

    public PetFaceTests()
    {
        // A fixed seed makes the stage's random choices the same in each run, so that exact counts
        // can be asserted.
        host.Stage.Random = new Random(3);
        UserData.OnboardingState = PetOnboardingState.Done;
        PetStatus.Happiness = PetStatus.Fullness = PetStatus.Cleanliness = PetStatus.Wakefullness = 1;
        // Size 5 is half the height of the view: 1000 pixels over 10 units give the 100 pixels
        // that OnScreen counts with.
        host.Stage.Scenes.Lasting.Add(new Node("Camera", 0, 0, -10) { new Camera { Size = 5, IsMain = true } });
        host.Stage.Scenes.Lasting.Add(new Node("Slime") { new Slimer() });
        host.Stage.Scenes.Lasting.Add(PetFace.Build());
        // The new nodes get two steps before the instance and its animator are looked up.
        host.Step(2);
        face = PetFace.Instance!;
        animator = face.Node.GetBelow<FaceAnimator>()!;
        face.Init();
        face.Appear(now: true);
        host.StepSeconds(1);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Only the expression is named here; a poke plays on a layer of its own and is read by its
    /// weight.
    /// </summary>
    private string State => animator.Layer("Expressions")!.State;

    private PetEye Eye(string name) => face.Node.Find(name)!.Get<PetEye>()!;

    /// <summary>
    /// The middle of the world lies at pixel 500, and Y keeps its sign: (1, 2) becomes (600, 700).
    /// </summary>
    private static Vector2 OnScreen(Vector3 place) => new(500 + 100 * place.X, 500 + 100 * place.Y);

    [Fact]
    public void EyesObeyTheHighestPriorityAndRestWhenNobodyAsks()
    {
        // The weaker wish comes last in each frame, so a face that simply obeyed the latest call
        // would look the wrong way.
        for (int i = 0; i < 60; i++)
        {
            face.LookAt(new(-4.5f, 4.5f, 0), 205);
            face.LookAt(new(4.5f, -4.5f, 0), 0);
            host.Step();
        }
        Assert.True(Eye("EyeL").IrisFollow is { X: < -.4f, Y: > .4f });
        Assert.Equal("PetFaceIdleFollow", State);

        host.StepSeconds(3);
        Assert.InRange(Eye("EyeL").IrisFollow.Length(), 0, .02f);
        Assert.Equal("PetFaceIdle", State);
    }

    [Fact]
    public void ItScreamsWhenPokedAgainAndAgainAndThenForgives()
    {
        host.StepSeconds(3);
        var eye = OnScreen(face.Node.Find("EyeR")!.Position);
        int pokes = 0;
        // The limit of 20 ends the loop if the scream does not come. A poke takes six steps, a
        // fifth of a second, so nine of them fit into about 1.8 seconds.
        while (!face.InScream() && pokes < 20)
        {
            pokes++;
            host.Stage.Fingers.Press(0, eye);
            host.Step(2);
            host.Stage.Fingers.Lift(0, eye);
            host.Step(4);
        }
        Assert.Equal(9, pokes);

        host.StepSeconds(4);
        Assert.True(face.InIdle());
    }

    [Fact]
    public void WhoFallsSickWhilePokedOpensTheEyeAgain()
    {
        // The finger stays down to the end, so it is the sickness and not a lifted finger that
        // takes the weight from 1 to 0.
        host.Stage.Fingers.Press(0, OnScreen(face.Node.Find("EyeR")!.Position));
        host.StepSeconds(.5f);
        Assert.Equal(1, animator.Layer("Poke")!.Weight);
        face.GoSick();
        host.StepSeconds(1);
        Assert.Equal(0, animator.Layer("Poke")!.Weight);
    }

    /// <summary>
    /// Equal lacks are settled in order: happiness goes before fullness (row 1), and fullness
    /// before cleanliness (row 2). A quarter left of each is not yet a lack worth showing.
    /// </summary>
    [Theory]
    [InlineData(.1f, .1f, 1, "PetFaceBored")]
    [InlineData(1, .1f, .1f, "PetFaceHungry")]
    [InlineData(1, 1, .1f, "PetFaceDirty")]
    [InlineData(.25f, .25f, .25f, "PetFaceIdle")]
    public void ItShowsWhatItLacksMost(float happiness, float fullness, float cleanliness, string shown)
    {
        (PetStatus.Happiness, PetStatus.Fullness, PetStatus.Cleanliness) = (happiness, fullness, cleanliness);
        host.StepSeconds(6);
        Assert.Equal(shown, State);

        PetStatus.Happiness = PetStatus.Fullness = PetStatus.Cleanliness = 1;
        host.StepSeconds(1);
        Assert.Equal("PetFaceIdle", State);
    }

    /// <summary>Whatever the game waits for comes, even when something else cuts the clip off.</summary>
    [Fact]
    public void NoCutClipLocksThePlayerIn()
    {
        face.SetInLoveState(true);
        host.StepSeconds(1);
        Assert.True(face.IsInLove);
        animator.Fire("Scream");
        host.Step(2);
        Assert.False(face.IsInLove);

        // Gives the scream time to end before the next clip is tried.
        host.StepSeconds(4);
        face.SetDrinkEffect(CreateElementFood.FoodEffect.Normal);
        host.Step(2);
        Assert.True(face.IsDuringDrinkAnimation());
        animator.Fire("Scream");
        host.StepSeconds(4);
        Assert.False(face.IsDuringDrinkAnimation());

        face.UseSyringe();
        host.Step(2);
        Assert.False(face.IsTabSwitchingAvailable());
        face.Heal();
        host.Step(2);
        Assert.True(face.IsTabSwitchingAvailable());
    }

    [Fact]
    public void ASleeperIsNotWokenByPokes()
    {
        // Without now, the pet takes its time to fall asleep, hence the four seconds before the
        // state is read.
        face.SetSleep(true, now: false);
        host.StepSeconds(4);
        Assert.Equal("PetFaceSleep", State);
        host.Tap(OnScreen(face.Node.Find("EyeL")!.Position));
        Assert.Equal("PetFaceSleep", State);

        face.SetSleep(false, now: false);
        host.Step(2);
        Assert.Equal("PetFaceWakeEarly", State);
    }

    [Fact]
    public void VariantsNeverRepeatUnlessThereIsOnlyOne()
    {
        float last = -1;
        for (int i = 0; i < 50; i++)
        {
            face.SetTriggerRandomInt("IdleAction", 3);
            // Arguments are evaluated from left to right: the first is the old index, and only
            // then does the second store the new one.
            Assert.NotEqual(last, last = animator.Number("IdleActionIndex"));
        }
        // With one variant the only index is 0, so the second call has to accept a repetition
        // instead of looking for another.
        face.SetTriggerRandomInt("Happy", 1);
        face.SetTriggerRandomInt("Happy", 1);
        Assert.Equal(0, animator.Number("HappyIndex"));
    }

    /// <summary>It may have become a slime of the gallery, and not be as it was dressed.</summary>
    [Fact]
    public void APhotoLeavesThePetWhatFloatsInIt()
    {
        var slimer = Slimer.Instance!;
        SlimeStorage.GetDecoration("__deco_stars").ApplyChildren(slimer, reset: true);
        SlimeStorage.GetDecoration("__deco_hearts").ApplyChildren(slimer, reset: false);
        slimer.CreateAllChildObjects();
        // A copy in an array, because comparing the list with itself would prove nothing.
        DecoElement[] before = [.. slimer.DecoData];
        face.TakeProfilePhoto();
        host.StepSeconds(1);
        Assert.Equal(before, slimer.DecoData);
    }

    [Fact]
    public void HoweverTheJellyIsPulledTheFaceStaysTogether()
    {
        var left = face.Node.Find("EyeL")!;
        var mouth = face.Node.Find("Mouth")!;
        host.Stage.Fingers.Press(0, new(300, 300));
        // The finger drags from (300, 300) to (885, 768) and is not lifted. The distance is
        // checked in each frame, as a face torn apart for a moment would not show at the end.
        for (int i = 0; i < 40; i++)
        {
            host.Stage.Fingers.Move(0, new(300 + 15 * i, 300 + 12 * i));
            host.Step();
            Assert.InRange(Vector3.Distance(left.Position, mouth.Position), .7f, 1.6f);
        }
        Assert.InRange(left.Position.X, -.6f, .6f);
    }

    /// <summary>A blink or a sound may cost something, but not the life between them.</summary>
    [Fact]
    public void UsualFramesLeaveNoGarbage()
    {
        using var picture = new SKBitmap(200, 200);
        using var canvas = new SKCanvas(picture);
        long[] garbage = new long[300];
        for (int i = 0; i < garbage.Length; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            host.Step();
            host.Stage.Renderer.Draw(canvas);
            garbage[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // Sorted, the middle value is the median: at least 151 of 300 frames must allocate
        // nothing, while a blink or a sound may spoil some others.
        Array.Sort(garbage);
        Assert.Equal(0, garbage[garbage.Length / 2]);
    }
}
