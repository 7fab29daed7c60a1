namespace Wubbix.Ui;

/// <summary>Shows its node on Android only.</summary>
public sealed class AndroidAdImage : Component
{
    protected override void OnStart() => Node.Active = OperatingSystem.IsAndroid();
}
