namespace Wubbix.Ui;

/// <summary>Tells the player when nothing can be saved, and when it works again.</summary>
public sealed class SavingNotice : Component, IUpdated
{
    /// <summary>Seconds until who may have missed it is told again.</summary>
    private const double BetweenReminders = 60;

    private SavingTrouble told;
    private double remindAt;

    public void Update()
    {
        var trouble = Stage.Preferences.Trouble;
        if (!AppManager.Ready || trouble == told && (trouble == SavingTrouble.None || Clock.RealTime < remindAt)) return;
        told = trouble;
        remindAt = Clock.RealTime + BetweenReminders;
        string text = trouble switch
        {
            SavingTrouble.DiskIsFull => "Your disk is full!\nMake some room, or nothing\nof this game will be saved.",
            SavingTrouble.NotWritable => "Nothing can be saved!\nThe game's folder\nis write-protected.",
            _ => "Everything is saved again!",
        };
        InAppMessage.Show(text, supportRichText: false, image: null, animSpeed: .5f);
    }
}
