namespace Wubbix.Progress;

/// <summary>Something that fills up, 0 to 1.</summary>
public interface IProgressFillTarget
{
    void SetProgress(float fillProgress);
    float GetProgress();
}
