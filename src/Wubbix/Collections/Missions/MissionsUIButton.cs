using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>The way to the missions: it counts the rewards that wait, and asks for a look at new ones.</summary>
public sealed class MissionsUIButton : Component
{
    private const string Pulse = "Pulse";

    private readonly Animator trophyIcon = new(new Choreography().Start("Still").While(Pulse, SideButton.Wiggle)) { KeepsState = true };
    private readonly CountBadge notification = CountBadge.Build(Rect.Centre(26, 26), "MissionsNotification");

    private MissionsUIButton() { }

    public static Node Build()
    {
        var button = new MissionsUIButton();
        var holder = SideButton.Build("MissionsHolder", SideButton.Place.LeftMissions, "icons/missions", "Missions", -4, static () => DailyMissionsManager.Instance?.ShowPopup(), button.trophyIcon);
        holder.Add(button);
        holder.Get<SideButton>()!.Add(button.notification.Node);
        return holder;
    }

    /// <param name="isNew">The player hasn't seen today's missions.</param>
    public void Show(int rewards, bool isNew)
    {
        notification.Show(rewards);
        trophyIcon.Set(Pulse, isNew || rewards > 0);
    }
}
