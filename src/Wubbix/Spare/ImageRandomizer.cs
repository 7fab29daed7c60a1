namespace Wubbix.Ui;

/// <summary>The image beside it shows another picture each time it appears.</summary>
public sealed class ImageRandomizer(params string[] sprites) : Component
{
    protected override void OnEnable() => Get<Image>()!.Name = GameUtils.RandomItem(sprites);
}
