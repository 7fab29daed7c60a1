/*
 * Loads a slime into the live one and keeps track of which it is. OnChangeSlime is the player's
 * way: it loads through ChangeSlime, stores the name in the preferences, sends an event and starts
 * SettleChange, which holds IsChangeInProgress for two frames. ChangeSlime alone neither looks at
 * that flag nor stores the name. WaitForChangeSlime lets other coroutines wait until the flag
 * falls.
 */
using System.Security.Cryptography;
using System.Text;
using Wubbix.Gallery;

namespace Wubbix.Slime;

/// <summary>Which slime is shown.</summary>
public partial class Slimer
{
    /// <summary>Steps in for every slime that can't be read.</summary>
    public const string DEFAULT_SLIME_NAME = "milkshake_pink_flowers";

    private const string NameKey = "slimeName";

    public string SlimeName = "";
    public string SlimeUUID = "";
    public string CanisterID = "";

    /// <summary>The name that the player gave it.</summary>
    public string DisplayLabel = "";

    public SlimeUIElement UiElement { get; private set; }
    public bool IsChangeInProgress { get; private set; }

    /// <summary>Switches at once, for as long as nobody switches again.</summary>
    public void ChangeSlime(string slimeName, SlimeInitOverrides overrides = default, bool keepDecos = false) =>
        ChangeSlime(SlimeGalleryBasic.Instance.SlimeNameToElement(slimeName), overrides, keepDecos);

    public void ChangeSlime(SlimeUIElement element, SlimeInitOverrides overrides = default, bool keepDecos = false)
    {
        AppManager.CrashlyticsLog("Changing slime");
        try
        {
            SlimeStorage.Load(element.Name, this, overrides, keepDecos);
        }
        catch (Exception e) when (element.Name != DEFAULT_SLIME_NAME)
        {
            Log.Warning($"Unable to load slime: {element.Name}. Loading default... ({e.Message})");
            // This goes only one level deep, because the filter above lets a failure of the
            // default slime itself through to the caller. The inner call has already set element,
            // name and label, so returning keeps the unreadable slime's from replacing them.
            ChangeSlime(DEFAULT_SLIME_NAME, overrides, keepDecos);
            return;
        }
        UiElement = element;
        SlimeName = element.Name;
        DisplayLabel = element.Label;
        if (SlimeUUID.Length == 0)
        {
            // Derived from the name, the first 8 hex digits of its SHA-1, so the same name gives
            // the same ID on each load.
            SlimeUUID = GetHashStr(SlimeName);
            Log.Message("Empty slimeUUID. Generated: " + SlimeUUID);
        }
        if (!overrides.PlaySoundOnStart.Get(true, SlimeOverrideMode.View)) return;
        ResetAudioStart();
        AudioSlimeStart.Play();
    }

    public void OnChangeSlime(string slimeName, string source) => OnChangeSlime(SlimeGalleryBasic.Instance.SlimeNameToElement(slimeName), source);

    /// <summary>Switches to a slime that the player will find again at the next start.</summary>
    /// <param name="source">who wants it, for analytics</param>
    public void OnChangeSlime(SlimeUIElement element, string source)
    {
        if (IsChangeInProgress) throw new InvalidOperationException("slime change already in progress");
        EnableSlimeGraphics();
        Bowl.Active = false;
        ChangeSlime(element);
        // SlimeName and not the requested name: if the default stepped in, the next start loads
        // that instead of failing again.
        Stage.Preferences.SetText(NameKey, SlimeName);
        UiElement.Use();
        var gallery = SlimeGalleryBasic.Instance;
        AppManager.AnalyticsEvent("ChangeSlime", new()
        {
            ["source"] = source,
            ["slime"] = UiElement.IsUser ? "user" : SlimeName,
            ["FPS"] = GetRoundedFPS(),
            ["purchased"] = gallery.GetAvailablePremadeSlimeCount(),
            ["user"] = gallery.GetUserSlimeCount(),
        });
        InitPlayMode();
        Run(SettleChange());
    }

    /// <summary>
    /// With no stored name it loads the default. Like any OnChangeSlime, it throws while a change
    /// is in progress.
    /// </summary>
    public void ChangeToSavedSlime() => OnChangeSlime(Stage.Preferences.GetText(NameKey, DEFAULT_SLIME_NAME), "fallback");

    /// <param name="maxWait">frames</param>
    public IEnumerator<Wait> WaitForChangeSlime(int maxWait)
    {
        for (int i = 0; IsChangeInProgress; i++)
        {
            // With maxWait 3 it waits three frames and gives up at the fourth look. The coroutine
            // then ends just as after success, so a caller that must know has to check
            // IsChangeInProgress.
            if (i >= maxWait)
            {
                Log.Error($"Timeout for WaitForChangeSlime (maxWait={maxWait})");
                yield break;
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> SettleChange()
    {
        IsChangeInProgress = true;
        try
        {
            yield return Wait.Frames(2);
        }
        finally
        {
            // In a finally block, so that the flag also falls when the coroutine is disposed
            // early; left set, it would make each later OnChangeSlime throw.
            IsChangeInProgress = false;
        }
    }

    /// <summary>A built-in slime always gets the same one.</summary>
    private static string GetHashStr(string text) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text)))[..8];
}
