/*
 * Plays one named sound through AudioManager when it is enabled and another when it is disabled; a
 * name left empty means silence.
 */
namespace Wubbix.App;

/// <summary>Sounds when its node is shown or hidden.</summary>
public sealed class ObjectSound : Component
{
    public string OnEnableSfx { get; init; } = "";
    public string OnDisableSfx { get; init; } = "";

    protected override void OnEnable() => Play(OnEnableSfx);
    protected override void OnDisable() => Play(OnDisableSfx);

    private static void Play(string name)
    {
        if (name != "") AudioManager.Instance.Play(name);
    }
}
