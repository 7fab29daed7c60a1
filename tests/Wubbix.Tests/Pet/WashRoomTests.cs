/*
 * Plays the wash room with a finger: mud is rubbed off, sickness is cured, and the floor is wiped.
 * Begin stores a pet's state, starts the game on it and enters the room; FallSick goes on from
 * there to a sick pet that needs a given cure. Tests then carry, scrub, tap or stroke, let time
 * pass, and check the pet, the tools and the logged events. The last theory does without a game
 * and only asks which cure is next.
 */
using System.Numerics;
using Wubbix.Pet;
using Wubbix.Tests.App;
using static Wubbix.Pet.WashRoom;

namespace Wubbix.Tests.Pet;

/// <summary>A pet in need of care, and a finger.</summary>
public sealed class WashRoomTests : IDisposable
{
    private static readonly DateTimeOffset Start = new(2026, 5, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("wash").FullName;
    /// <summary>
    /// Stays null until Begin is called. The test of the cure cycle does not call it, hence the
    /// question mark in Dispose.
    /// </summary>
    private StartedGame game = null!;

    public void Dispose()
    {
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <param name="level">counted from 0</param>
    private void Begin(int level, float cleanliness, double healthySeconds = 1e6, FakeRemoteConfig? config = null)
    {
        using (var stored = new Preferences(Path.Combine(folder, Host.PreferencesFile)))
        {
            stored.SetInt("onboarding.state", (int)PetOnboardingState.Done);
            stored.SetInt("user.level.index", level);
            stored.SetInt("CustomizePressCount", 1);
            foreach (string need in (string[])["happiness", "fullness", "wakefullness"]) stored.SetFloat("status." + need, .9f);
            stored.SetFloat("status.cleanliness", cleanliness);
            // The usual million seconds are more than eleven days, so a pet falls sick during a
            // test only if the test wants it.
            stored.SetText("NextSicknessTime", GameUtils.DateToStr(Start.UtcDateTime.AddSeconds(healthySeconds)));
        }
        game = new(folder, Start, config);
        game.WaitUntilReady();
        game.StepSeconds(1);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Wash);
        game.StepSeconds(1);
    }

    private void FallSick(HealingDevice device)
    {
        Begin(level: 8, cleanliness: 1);
        // The cure is chosen before the sickness starts, so that the test and not the cycle
        // decides which tool appears.
        Instance!.HealDevice = device;
        DirtManager.Instance!.ForceSickness();
        game.StepSeconds(2);
        Assert.True(PetFace.Instance!.IsSick);
    }

    [Fact]
    public void Only_rubbing_removes_mud()
    {
        Begin(level: 1, cleanliness: .95f, config: Telling("CleanlinessUpdateFactorPerLevel", "1000"));
        // Single also checks that a cleanliness of .95 gives exactly one spot.
        var spot = DirtManager.Instance!.DirtItems.Single(static spot => spot.IsActive);
        game.Carry(Sponge.Instance!.Node, spot.Node);
        int level = spot.Level;
        // The sponge lies on the spot for a second without moving, and the mud must stay as it is.
        game.StepSeconds(1);
        Assert.Equal(level, spot.Level);
        for (int i = 0; i < 5 && spot.IsActive; i++) game.Scrub(Sponge.Instance.Node, spot.Node);
        Assert.Equal((false, 1), (spot.IsActive, PetStatus.Cleanliness));
        game.StepSeconds(1);
        // Once let go, the sponge has to be back in its place within a second.
        AssertLiesAt(WashRoomMenu.Instance!.GetSpongPos(), Sponge.Instance);
    }

    /// <summary>Children rub gently.</summary>
    [Fact]
    public void Slow_hands_wash_as_well()
    {
        Begin(level: 1, cleanliness: .95f, config: Telling("CleanlinessUpdateFactorPerLevel", "1000"));
        var spot = DirtManager.Instance!.DirtItems.Single(static spot => spot.IsActive);
        var start = new Vector2(132, 1046);
        // From the world to the screen: the middle lies at (300, 650), Y is turned over, and
        // dividing by the size of a pixel turns units into pixels.
        var place = new Vector2(300, 650) + new Vector2(spot.Node.Position.X, -spot.Node.Position.Y) / PetScene.Pixel;
        // The stroke goes on for 130 pixels beyond the spot in the same direction, so it passes
        // over the mud instead of ending on it.
        var end = place + 130 * Vector2.Normalize(place - start);
        // Four pixels a frame is slow: a way of 400 pixels takes 100 frames.
        game.Stroke(start.X, start.Y, end.X, end.Y, frames: (int)(Vector2.Distance(start, end) / 4));
        Assert.False(spot.IsActive);
    }

    [Theory]
    [InlineData(HealingDevice.Pill)]
    [InlineData(HealingDevice.Toothbrush)]
    [InlineData(HealingDevice.Pacifier)]
    [InlineData(HealingDevice.Syringe)]
    public void What_heals_the_pet_is_taken_to_it(HealingDevice device)
    {
        FallSick(device);
        var cure = Instance!.Node.GetAllBelow<HealingTool>().Single(static tool => tool.IsLive);
        Assert.Equal(device, cure.Device);
        // The syringe works by a tap where it lies; the other cures have to reach the mouth.
        if (device == HealingDevice.Syringe) game.Tap(468, 1050);
        else game.Carry(cure.Node, PetMouth.Instance!.SwallowTarget);
        game.StepSeconds(3.5f);
        Assert.False(PetFace.Instance!.IsSick);
        Assert.Equal((device, null, 0), (UserData.LastHealingDeviceUsed, Instance.HealDevice, UserData.LastHealingDeviceIndex));
        // The next sickness comes one to three days after this one. The extra .1 hour leaves room
        // for the time the test itself has used.
        Assert.InRange((DirtManager.Instance!.NextSicknessTime - Start).TotalHours, 24, 72.1);
        // Nine more seconds show that the healing is not counted twice and that the toilet paper
        // has taken the place of the cure.
        game.StepSeconds(9);
        Assert.Equal((1, 1), (game.Count("SicknessStarted"), game.Count("SicknessHealed")));
        Assert.True(ToiletPaper.Instance!.IsLive);
        Assert.DoesNotContain(Instance.Node.GetAllBelow<HealingTool>(), static tool => tool.IsLive);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_cure_that_is_put_back_heals_nobody()
    {
        FallSick(HealingDevice.Pill);
        // The stroke ends at (480, 900), short of the pet. The pill then returns to the place it
        // shares with the toilet paper.
        game.Stroke(468, 1050, 480, 900, 60);
        game.StepSeconds(1);
        Assert.True(PetFace.Instance!.IsSick);
        AssertLiesAt(WashRoomMenu.Instance!.GetToiletPaperPos(), Pill.Instance!);
    }

    /// <summary>Whoever leaves while the needle is in comes back to a healthy pet.</summary>
    [Fact]
    public void An_injection_is_never_lost()
    {
        FallSick(HealingDevice.Syringe);
        game.Tap(468, 1050);
        // The injection has begun but is not over when the room changes, and the cure must still
        // take effect.
        game.StepSeconds(1.2f);
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Play);
        game.StepSeconds(.5f);
        Assert.False(PetFace.Instance!.IsSick);
    }

    /// <summary>The tab for clothes, which the hand showed before, stays shut for a sick pet.</summary>
    [Fact]
    public void Nothing_points_elsewhere_when_the_pet_falls_sick()
    {
        Begin(level: 8, cleanliness: 1);
        // Begin has stored a visit to the clothes; without taking it back the hand would have no
        // reason to point there.
        UserData.CustomizePressCount = 0;
        BottomMenu.Instance!.ShowFinger();
        Assert.True(FingerPanel.Instance!.IsBusy);
        DirtManager.Instance!.ForceSickness();
        game.StepSeconds(2);
        Assert.Equal((true, false), (PetFace.Instance!.IsSick, FingerPanel.Instance.IsBusy));
    }

    [Fact]
    public void No_hand_points_at_the_wash_room_once_the_player_is_there()
    {
        Begin(level: 8, cleanliness: 1, config: new() { Published = new() { ["WashCTAFinger"] = "1" } });
        // Nothing else is pointed at.
        UserData.UserOpenedMP = UserData.GamesPressCount = 1;
        DirtManager.Instance!.ForcePoop();
        WubbixManager.Instance!.SetAppState(WubbixManager.State.Sleep);
        SleepRoomMenu.Instance!.TryUseLove();
        Assert.True(FingerPanel.Instance!.IsBusy);
        // The hand must vanish with the change itself, as no step follows.
        WubbixManager.Instance.SetAppState(WubbixManager.State.Wash);
        Assert.False(FingerPanel.Instance.IsBusy);
    }

    [Fact]
    public void What_lies_on_the_floor_is_wiped_up_before_the_pet_falls_sick()
    {
        // Sickness is due after 20 seconds, but 60 pass without it while something lies on the
        // floor. Once that is wiped up, it comes within 50.
        Begin(level: 3, cleanliness: .2f, healthySeconds: 20);
        DirtManager.Instance!.ForcePoop();
        var poop = DirtManager.Instance.Node.GetAllBelow<PoopItem>().Single(static poop => poop.IsActive);
        game.StepSeconds(60);
        Assert.False(PetFace.Instance!.IsSick);
        game.Scrub(ToiletPaper.Instance!.Node, poop.Node);
        Assert.False(DirtManager.Instance.HasPoop);
        game.StepSeconds(50);
        Assert.True(PetFace.Instance.IsSick);
    }

    /// <summary>
    /// The search starts after the last index and wraps round: 3 leads to 0. An index outside the
    /// list, such as 4, also starts at 0. If no cure has been reached, the last index stays, as 1
    /// does for the syringe. Names are trimmed but must match in case, so only Toothbrush is left
    /// of row 6. A list without any known name gives way to a built-in order.
    /// </summary>
    [Theory]
    [InlineData("Pill,Syringe,Toothbrush,Pacifier", -1, "Pill", HealingDevice.Pill, 0)]
    [InlineData("Pill,Syringe,Toothbrush,Pacifier", 3, "Pill", HealingDevice.Pill, 0)]
    [InlineData("Pill,Syringe,Toothbrush,Pacifier", 2, "Syringe,Pacifier", HealingDevice.Pacifier, 3)]
    [InlineData("Pill,Syringe,Toothbrush,Pacifier", 4, "Pill,Syringe,Toothbrush,Pacifier", HealingDevice.Pill, 0)]
    [InlineData("Pill,Syringe,Toothbrush,Pacifier", 1, "", HealingDevice.Syringe, 1)]
    [InlineData("pill, Toothbrush ,9,", 0, "", HealingDevice.Toothbrush, 0)]
    [InlineData("nothing", 2, "", HealingDevice.Pacifier, 2)]
    public void Sicknesses_ask_for_one_cure_after_the_other(string cycle, int last, string reached, HealingDevice cure, int index)
    {
        using var host = new QuietHost();
        FirebaseHelper.Activate(new Dictionary<string, string> { ["HealingCycle"] = cycle });
        // An empty text reaches nothing, because empty parts are dropped before Reach could fail
        // on them.
        foreach (string name in reached.Split(',', StringSplitOptions.RemoveEmptyEntries)) Reach(name);
        UserData.LastHealingDeviceIndex = last;
        Assert.Equal(cure, new WashRoom().GetHealingDevice());
        Assert.Equal(index, UserData.LastHealingDeviceIndex);
    }

    /// <summary>
    /// Positions are floats, so a thousandth of a unit is allowed.
    /// </summary>
    private static void AssertLiesAt(Vector3 place, CareTool tool) => Assert.InRange(Vector3.Distance(place, tool.Node.Position), 0, .001f);

    private static FakeRemoteConfig Telling(string key, string value) => new() { Published = { [key] = value }, Values = new Dictionary<string, string> { [key] = value } };

    private static void Reach(string feature)
    {
        var reached = new PimboFeature(Enum.Parse<PimboFeatureType>(feature));
        // The feature is unlocked before the service gets it, so the service receives it as one
        // already reached.
        reached.TryUnlock();
        PimboFeatureService.Instance.AddFeature(reached);
    }
}
