/*
 * Checks how cleanliness turns into spots of mud and how washing and healing turn back into
 * cleanliness. Begin sets the player's progress and the cleanliness, builds a DirtManager in a
 * bare scene and steps once so that the mud is laid. Wash and Rub then move a sponge over the
 * spots through CheckSponge. PetStatus is shared by the test and the manager, so values set before
 * Begin carry over unless Begin overwrites them.
 */
using Wubbix.Pet;

namespace Wubbix.Tests.Pet;

/// <summary>How much mud there is; nothing but the pet's skin is there.</summary>
public sealed class DirtManagerTests : IDisposable
{
    private readonly QuietHost host = new();

    public void Dispose() => host.Dispose();

    private DirtManager Begin(PetOnboardingState step, float cleanliness)
    {
        UserData.OnboardingState = step;
        PetStatus.Cleanliness = cleanliness;
        host.Stage.Scenes.Lasting.Add(DirtManager.Build());
        host.Step();
        return DirtManager.Instance!;
    }

    /// <summary>
    /// A wholly dirty pet has 20 spots, and the others follow in proportion: .875 lacks 2.5 spots'
    /// worth and gets 2, .825 lacks 3.5 and gets 4, as rounding halves to the even number does.
    /// During the first feeding there is no mud at all.
    /// </summary>
    [Theory]
    [InlineData(PetOnboardingState.FirstFeed, 0, 0)]
    [InlineData(PetOnboardingState.Done, 1, 0)]
    [InlineData(PetOnboardingState.Done, .875f, 2)]
    [InlineData(PetOnboardingState.Done, .825f, 4)]
    [InlineData(PetOnboardingState.Done, 0, 20)]
    public void Mud_follows_cleanliness(PetOnboardingState step, float cleanliness, int spots) =>
        Assert.Equal(spots, Begin(step, cleanliness).DirtItems.Count(static spot => spot.IsActive));

    [Fact]
    public void Beginners_find_the_first_four_spots_and_a_cleaner_pet_keeps_its_mud()
    {
        var dirt = Begin(PetOnboardingState.FirstWash, .8f);
        Assert.Equal([true, true, true, true, false], dirt.DirtItems.Take(5).Select(static spot => spot.IsActive));
        // This brings the pet to full cleanliness, yet the four spots stay: mud goes by washing,
        // not by the number.
        PetStatus.AddCleanliness(.2f);
        Assert.Equal(4, dirt.DirtItems.Count(static spot => spot.IsActive));
    }

    [Fact]
    public void A_cure_cleans_no_mud()
    {
        var dirt = Begin(PetOnboardingState.Done, 0);
        // Healing lifts cleanliness from 0 to .5 and leaves the 20 spots. The missing half is then
        // earned by washing: an even share would give .5 + 19 × .025 = .975 after 19 spots, and
        // the last one fills it up.
        dirt.Heal();
        Assert.Equal(.5f, PetStatus.Cleanliness, .01f);
        Wash(dirt, 19);
        Assert.InRange(PetStatus.Cleanliness, .9f, .98f);
        Wash(dirt, 1);
        Assert.Equal(1, PetStatus.Cleanliness);
    }

    [Fact]
    public void The_gauge_fills_only_when_nothing_is_left()
    {
        var dirt = Begin(PetOnboardingState.Done, .95f);
        // .95 lays a single spot. From .97 healing could reach 1, but it stops at .98 as long as
        // that spot is there.
        PetStatus.Cleanliness = .97f;
        dirt.Heal();
        Assert.Equal(.98f, PetStatus.Cleanliness, 1e-4f);
        Wash(dirt, 1);
        Assert.Equal(1, PetStatus.Cleanliness);
    }

    /// <summary>It would take the place of the last mud, and with it what washing has earned.</summary>
    [Fact]
    public void Nothing_lies_on_the_floor_at_the_start_while_washing_is_unpaid()
    {
        FirebaseHelper.Activate(new Dictionary<string, string> { ["SickMode"] = "0" });
        UserData.CurrentLevel = 12;
        PetStatus.Cleanliness = .5f;
        // Raising .5 by .4 leaves washing that has been earned but not yet paid when the mud is
        // laid.
        PetStatus.AddCleanliness(.4f);
        // Thirty starts in a row, as a single one could miss something that lies there only now
        // and then. The old manager is destroyed and stepped away before the next is built.
        for (int i = 0; i < 30; i++)
        {
            var dirt = Begin(PetOnboardingState.Done, .9f);
            Assert.Equal((4, false), (dirt.DirtItems.Count(static spot => spot.IsActive), dirt.HasPoop));
            dirt.Node.Destroy();
            host.Step();
        }
    }

    [Fact]
    public void Half_washed_mud_spreads_again_unless_nobody_sees_it()
    {
        var dirt = Begin(PetOnboardingState.Done, .95f);
        var spot = dirt.DirtItems.Single(static spot => spot.IsActive);
        // Three strokes leave the spot at level 2. Hidden for 20 seconds it stays there; in sight
        // it is back at 3 after 10.5 seconds.
        Rub(dirt, spot, strokes: 3);
        Assert.Equal(2, spot.Level);
        dirt.ShowDirt = false;
        host.StepSeconds(20);
        Assert.Equal(2, spot.Level);
        dirt.ShowDirt = true;
        host.StepSeconds(10.5f);
        Assert.Equal(3, spot.Level);
    }

    private void Wash(DirtManager dirt, int spots)
    {
        // The list is made before the first rub, because rubbing turns spots inactive and would
        // disturb the choice. Five strokes are enough to remove one.
        foreach (var spot in dirt.DirtItems.Where(static spot => spot.IsActive).Take(spots).ToList()) Rub(dirt, spot, strokes: 5);
    }

    private void Rub(DirtManager dirt, DirtItem spot, int strokes)
    {
        // The sponge is a small circle right on the spot, and it is removed afterwards so that
        // none is left for the next rub.
        var sponge = new Node("Sponge", spot.Node.Position.X, spot.Node.Position.Y) { new CircleShape(.05f) };
        host.Stage.Scenes.Lasting.Add(sponge);
        for (int i = 0; i < strokes; i++) dirt.CheckSponge(sponge.Get<Shape>()!);
        sponge.Destroy();
    }
}
