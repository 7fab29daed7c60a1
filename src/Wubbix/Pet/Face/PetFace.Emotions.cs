namespace Wubbix.Pet;

/// <summary>The emotion of the day.</summary>
public sealed partial class PetFace
{
    private const string WaitForChoice = "PetEmotionWait";

    public void SetDailyEmotion(int emotionIndex)
    {
        inDailyEmotion = true;
        HandleUI(false);
        SetEmotionsWeight(1);
        animator.Base.Weight = 0;
        animator.Set("EmotionIndex", Math.Max(0, emotionIndex));
        animator.Fire("PlayEmotion");
    }

    /// <summary>The clip calls it.</summary>
    public void OnDailyEmotionAnimFinished()
    {
        // Owed by a clip that nobody sees any more.
        if (!inDailyEmotion) return;
        animator.Base.Weight = 1;
        SetEmotionsWeight(0);
        HandleUI(true);
        WubbixManager.Instance?.SetAppState(WubbixManager.State.Play);
        inDailyEmotion = false;
    }

    /// <summary>1 while the emotions have the face to themselves.</summary>
    public void SetEmotionsWeight(float weight)
    {
        if (emotions.Weight <= 0 && weight > 0) emotions.Play(WaitForChoice);
        emotions.Weight = weight;
    }

    /// <summary>Shows or hides everything but the pet.</summary>
    public void HandleUI(bool state)
    {
        mouth.SetPropsVisability(state);
        if (WashRoom.Instance is { } tools) tools.IsActive = state;
        SleepRoomMenu.Instance?.SetUiVisability(state);
        if (DirtManager.Instance is { } dirt) dirt.ShowDirt = state;
        if (WubbixMenu.Instance is { } menu) menu.IsActive = state;
        if (CommonUIManager.Instance is { } popups) popups.Node.Active = state;
        SpeechBubblesController.Instance?.SpeechBubbleVisability(state);
    }
}
