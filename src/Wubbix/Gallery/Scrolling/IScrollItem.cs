namespace Wubbix.Gallery;

/// <summary>A row of a long list. There are only as many as are in view; each shows one record after the other.</summary>
public interface IScrollItem
{
    void Hide();

    /// <param name="data">The record to show.</param>
    void SetData(object data);
}
