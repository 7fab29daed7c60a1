namespace Wubbix.Ui;

/// <summary>Tells what kind of button a node was built as.</summary>
public sealed class PrefabDetector(string buttonType) : Component
{
    public string ButtonType => buttonType;
}
