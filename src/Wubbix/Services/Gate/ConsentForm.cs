using Wubbix.Ads;

namespace Wubbix.Services;

/// <summary>The form of a consent service that isn't there: it covers everything, the loader too, and says what it is.</summary>
internal static class ConsentForm
{
    /// <summary>Over the loader.</summary>
    private const float Depth = 110;

    /// <returns>Whether ads may be picked for the player.</returns>
    public static Task<bool> Ask()
    {
        var answer = new TaskCompletionSource<bool>();
        var canvas = Canvas.BuildApart("ConsentForm", Depth);
        canvas.Add(new TouchArea());
        canvas.Add(PinnedPanel.BuildJelly());
        canvas.Add(ConsentPanel.Build("Form", isApproved =>
        {
            canvas.Parent!.Destroy();
            answer.TrySetResult(isApproved);
        }));
        canvas.Add(Cinema.BuildTape("Test form", Rect.OnBoard(300, 1126, 560, 46)));
        Stage.Current.Scenes.Lasting.Add(canvas.Parent!);
        return answer.Task;
    }
}
