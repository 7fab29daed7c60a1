/*
 * Shows a bar of link buttons whose addresses and audience come from remote configuration. The
 * constructor makes the buttons, and Build puts the bar on a hidden node. Refresh then reads the
 * links, decides which buttons are offered and whether the bar shows at all. PressLink opens what
 * the last Refresh stored, so Refresh has to run before a press can lead anywhere.
 */
using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>Ways to pictures and films about the game, for players whom remote configuration offers them.</summary>
public sealed class SocialLinksBar : Component
{
    private const float ButtonSize = 56;

    private readonly Node holder = new("SocialLinksHolder", Rect.Centre(0, 76))
    {
        new Paper(PaperStyle.Pill), new Row(14) { Align = new(.5f, .5f), Padding = new(24, 0), FitsWidth = true },
    };
    private readonly List<(string Type, Node Button)> buttons = [];
    private readonly Dictionary<string, string> links = [];

    private SocialLinksBar()
    {
        // The type is also the key: "TikTok" reads TikTokLink and TikTokLinkMode, and goes to
        // analytics on a press.
        AddButton("Instagram", "icons/link-pictures");
        AddButton("TikTok", "icons/link-clips");
        AddButton("Youtube", "icons/link-videos");
    }

    /// <summary>None until the pet's scene is there.</summary>
    public static SocialLinksBar? Instance => Stage.Current.Scenes.Get<SocialLinksBar>();

    /// <summary>
    /// Reads whether the bar is really in sight but sets only its own flag, so it can stay false
    /// after being set to true under a hidden parent.
    /// </summary>
    public bool IsActive { get => Node.ActiveInScene; set => Node.Active = value; }

    public static SocialLinksBar Build(Rect rect)
    {
        var bar = new SocialLinksBar();
        // The node needn't be kept, because the bar reaches it through its own Node.
        _ = new Node("SocialLinksBar", rect) { bar, bar.holder }.Hidden();
        return bar;
    }

    /// <summary>Decides anew which links are offered.</summary>
    public void Refresh()
    {
        // The link's mode must reach this number: 0 offers it to nobody, 1 to seniors, 2 to
        // everyone.
        int access = GateManager.IsSenior() ? 1 : 2;
        foreach (var (type, button) in buttons)
        {
            // Stored before it is checked, so links may hold an address that is not offered.
            string link = links[type] = FirebaseHelper.GetString(type + "Link", "");
            button.Active = IsWebAddress(link) && FirebaseHelper.GetInt(type + "LinkMode", 0) >= access;
        }
        // Including holder.Active here keeps the bar away after HideSocialLinksHolder, since
        // Refresh never turns the holder on again.
        IsActive = holder.Active && UserData.OnBoardingDone && UserData.GamesPressCount > GameAreaItem.CrossProInGamesDelay
            && buttons.Exists(static button => button.Button.Active);
    }

    public void PressLink(string type)
    {
        string link = links.GetValueOrDefault(type, "");
        // Checks again because Refresh stores links unchecked. A refused link opens nothing and
        // sends no event.
        if (!IsWebAddress(link)) return;
        Stage.Platform.Links.Open(link);
        AppManager.AnalyticsEvent("PressSocialLink", new() { ["type"] = type });
    }

    public void HideSocialLinksHolder() => holder.Active = false;

    /// <summary>Links come from outside; anything but a page could start a program.</summary>
    private static bool IsWebAddress(string link) =>
        Uri.TryCreate(link, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);

    private void AddButton(string type, string icon)
    {
        var button = new Node(type + "Button", Rect.Centre(ButtonSize, ButtonSize)) { new Image(icon), new Button(() => PressLink(type)), new ButtonSound() };
        buttons.Add((type, button));
        holder.Add(button);
    }
}
