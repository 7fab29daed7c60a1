namespace Wubbix.Ui;

/// <summary>Something that is shown and hidden as a whole.</summary>
public abstract class Panel : Component
{
    public virtual void Show() => Node.Active = true;

    public virtual void Hide()
    {
        if (Get<PopupFrame>() is { IsLive: true } frame) frame.Close();
        else Node.Active = false;
    }
}
