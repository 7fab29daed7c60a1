/*
 * Puts the settings button into the top bar and holds it back while UserData.CustomizePressCount
 * is 0. Only the inner holder is switched on and off; the outer node with the component is left
 * alone, so that OnStart can run although the button starts hidden. Other code steers it through
 * IsActive, and a press shows the settings popup.
 */
using System.Numerics;

namespace Wubbix.Services;

/// <summary>The gear in the top bar. It waits until a new player has got to know the pet.</summary>
public sealed class SettingsButton : Component
{
    private const float Size = 58;

    private readonly Node holder = new Node("Holder", Rect.Fill()).Hidden();

    public static SettingsButton? Instance => Stage.Current.Scenes.Get<SettingsButton>();

    public static Node Build()
    {
        var button = new SettingsButton();
        button.holder.Add(new Paper(PaperStyle.RoundQuiet));
        button.holder.Add(new Button(button.OnPress) { Margin = 6 });
        button.holder.Add(new ButtonSound());
        button.holder.Add(new Node("Gear", Rect.Centre(34, 34).Shift(0, 2)) { new Image("signs/gear") { Style = PictureStyle.Plain } });
        return new("SettingsButton", Rect.At(Vector2.One, Size, Size).PivotAt(.5f, .5f).Shift(-48, -66)) { button, button.holder };
    }

    public bool IsActive
    {
        get => holder.ActiveInScene;
        set
        {
            // At a count of 0 even true is ignored. An unchanged value is dropped too, so the
            // motion below plays only when the button really comes back.
            if (UserData.CustomizePressCount == 0 || holder.Active == value) return;
            holder.Active = value;
            if (value) holder.Play(Motions.SlapOn);
        }
    }

    public void OnPress() => CommonUIManager.SettingsPopup?.Show();

    protected override void OnStart() => holder.Active = UserData.CustomizePressCount > 0;
}
