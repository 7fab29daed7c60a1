/*
 * Shows a popup in which the player watches a video for a reward, and gives that reward out. Show
 * keeps the reward and the callback for the buttons; OnRvOk gives the reward, forgets both and
 * calls back, while OnRvUnavailable leaves them for another try. For a player without ads Show
 * gives the reward itself and doesn't open the popup. Either way the giving comes before the
 * callback.
 */
using Wubbix.Ads;
using Wubbix.Services;

namespace Wubbix.Progress;

/// <summary>Offers a reward of the road for a video.</summary>
public sealed class MilestoneRVClaimPopup : Component
{
    private const float PictureSize = 200, BurstSize = 310, DisappointedSeconds = 2.5f;

    private static readonly PaperStyle Burst = new(sheet => sheet.Fill(Zigzag(sheet.Width / 2), Palette.CoinTint));

    private readonly Image icon = new();
    private MilestoneRewardData? reward;
    private Action? onClaimed;

    public static MilestoneRVClaimPopup? Instance => Stage.Current.Scenes.Get<MilestoneRVClaimPopup>();

    public static Node Build()
    {
        var popup = new MilestoneRVClaimPopup();
        var look = new PopupLook("", 500, 430) { Width = 430, PetSize = .85f, PetRise = -14, PetMood = "eager", IsFestive = true };
        var picture = new Node("Icon", Rect.Centre(PictureSize, PictureSize)) { popup.icon };
        picture.Angle = 4;
        return PopupFrame.Build("MilestoneRVClaimPopup", look, popup,
            new Node("Prize", look.At(300, 184, BurstSize, BurstSize)) { new Paper(Burst), picture },
            PaperButton.Video("ButtonRV", look.At(300, 414, 290, 88), "Watch", popup.OnButtonRVClicked),
            PaperButton.Close(look.At(508, 4, 66, 66), popup.OnCloseButton));
    }

    /// <param name="onClaimed">Called when the player has got it.</param>
    public void Show(MilestoneRewardData reward, Action onClaimed)
    {
        // It was earned, and who has bought the game without ads can't watch any.
        if (IAPManager.NoAds)
        {
            // The callback runs before Show returns, so the caller's state has to be ready by
            // then.
            Give(reward);
            onClaimed();
            return;
        }
        (this.reward, this.onClaimed) = (reward, onClaimed);
        icon.Show(reward.Reward);
        Node.Active = true;
    }

    public void Hide() => Get<PopupFrame>()!.Close();

    public void OnCloseButton() => Hide();

    private void OnButtonRVClicked() => FlowManager.SimpleRVShow(AdFlow.MilestoneRV, OnRvOk, onUnavailable: OnRvUnavailable);

    private void OnRvOk()
    {
        if (reward is not null) Give(reward);
        // The callback is taken out before the fields are cleared, so a repeated call finds
        // nothing to give and nobody to tell.
        var claimed = onClaimed;
        (reward, onClaimed) = (null, null);
        Hide();
        claimed?.Invoke();
    }

    private void OnRvUnavailable()
    {
        AppManager.ShowNoRVMessage();
        var frame = Get<PopupFrame>()!;
        frame.PetMood = "sad";
        // The mood goes back by itself after 2.5 seconds.
        Run(GameUtils.DelayedActionInvokeCR(() => frame.PetMood = "eager", DisappointedSeconds));
    }

    private static void Give(MilestoneRewardData slot)
    {
        MPRewardsService.Instance.TryGiveReward(slot, setFree: false, sendAnalytics: true);
        AppManager.AnalyticsEvent("MilestoneRVUnlock", new()
        {
            ["rewardType"] = slot.Source.ToString(),
            ["cardType"] = slot.Type.ToString(),
            ["rewardAssetID"] = slot.Reward.GetAssetID(),
            ["currentMilestone"] = slot.MilestoneIndex,
        });
    }

    /// <summary>A paper sun with blunt rays.</summary>
    private static string Zigzag(float radius)
    {
        // The 36 points lie 10 degrees apart, in turn at the full radius and at .85 of it. With a
        // radius of 155 the path starts M155 0L129.7 22.9.
        const int Rays = 18;
        var points = Enumerable.Range(0, 2 * Rays).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / Rays);
            float reach = i % 2 == 0 ? radius : radius * .85f;
            // The invariant format keeps the decimal point, which SVG path data needs whatever the
            // player's language.
            return FormattableString.Invariant($"{reach * cos:0.#} {reach * sin:0.#}");
        });
        return $"M{string.Join('L', points)}Z";
    }
}
