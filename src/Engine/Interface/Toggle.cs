namespace Engine;

/// <summary>A button that is on or off. Below a <see cref="ToggleGroup"/> at most one is on.</summary>
public sealed class Toggle(bool isOn = false) : Button
{
    private bool isOn = isOn;
    private ToggleGroup? group;

    public Action<bool>? Changed { get; set; }

    /// <summary>Shown only while the toggle is on.</summary>
    public Node? Mark { get; init; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || (!value && group?.Needs(this) == true)) return;
            isOn = value;
            if (value) group?.TurnOthersOff(this);
            ShowMark();
            Changed?.Invoke(value);
        }
    }

    public override void Click()
    {
        IsOn = !IsOn;
        base.Click();
    }

    protected override void OnEnable()
    {
        group = Node.GetInParents<ToggleGroup>();
        group?.Join(this);
        ShowMark();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        group?.Leave(this);
        group = null;
    }

    private void ShowMark()
    {
        if (Mark is not null) Mark.Active = isOn;
    }
}
