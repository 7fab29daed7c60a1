namespace Screens;

/// <summary>The badge in the top bar and what flies there.</summary>
[Exhibits]
static class MilestoneBadge
{
    public static void JustBegun(Stand stand) => PutUp(stand, 0, .08f);
    public static void OneCard(Stand stand) => PutUp(stand, 1, .37f);
    public static void AllTheWay(Stand stand) => PutUp(stand, 2, 1);

    public static void Fills(Stand stand)
    {
        var badge = PutUp(stand, 1, .1f);
        stand.Later(.2f, () => badge.SetProgress(.6f));
    }

    /// <summary>The pet is cared for: progress flies from its room to the badge.</summary>
    public static void ProgressFlies(Stand stand)
    {
        UserData.CustomizePressCount = 1;
        UserData.ProgressInLevel = .1f;
        WholeGame.AtHome(stand);
        stand.Later(.1f, () => MPService.Instance.AddProgress(.1f));
    }

    /// <summary>Enough for the next milestone: the ring closes, then the road opens.</summary>
    public static void NextMilestone(Stand stand)
    {
        UserData.CustomizePressCount = UserData.UserOpenedMP = 1;
        UserData.ProgressInLevel = .8f;
        WholeGame.AtHome(stand);
        stand.Later(.1f, () => MPService.Instance.AddProgress(.35f));
    }

    private static MilestoneProgressionBadgeView PutUp(Stand stand, int milestone, float progress)
    {
        UserData.CustomizePressCount = 1;
        UserData.OnboardingState = PetOnboardingState.Done;
        (UserData.CurrentLevel, UserData.ProgressInLevel) = (milestone, progress);
        stand.Canvas.Add(MilestoneProgressionBadgeView.Build());
        stand.Step();
        MPService.Instance.Initialize();
        stand.Wait(.5f);
        return MilestoneProgressionBadgeView.Instance!;
    }
}
