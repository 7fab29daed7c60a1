namespace Wubbix.Ui;

/// <summary>Lets clips and buttons call one of several things by its number.</summary>
public sealed class IndexedEventCaller(params Action[] events) : Component
{
    public void CallEvent(int index)
    {
        if (index < events.Length) events[index]();
    }
}
