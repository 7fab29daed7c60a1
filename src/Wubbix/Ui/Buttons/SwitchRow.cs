namespace Wubbix.Ui;

/// <summary>A line with a picture, a name and a switch.</summary>
public static class SwitchRow
{
    private static readonly PaperStyle Ground = new(sheet => sheet.Fill(Sheet.Round(sheet.Width, sheet.Height, 26), new(0xFFFFE9CF)));

    /// <param name="off">Name of the child that covers the switch while the thing is off; whoever owns the switch shows and hides it.</param>
    public static Node Build(string name, string off, Rect rect, string picture, string text, Action toggle) => new(name, rect)
    {
        new Paper(Ground), new Button(toggle),
        new Node("Picture", Rect.Centre(66, 66).Shift(-152, 0)) { new Image(picture) },
        new Node("Name", Rect.Centre(200, 40).Shift(0, 0)) { new Label(text, new TextStyle(22) { Weight = 140, Align = TextAlign.Left }) },
        SwitchCard.BuildSwitch("Switch", 136, 0, isOn: true),
        SwitchCard.BuildSwitch(off, 136, 0, isOn: false),
    };
}
