using Wubbix.Services;

namespace Wubbix.Pet;

/// <summary>What happens to the pet, and what the face makes of it.</summary>
public sealed partial class PetFace
{
    private readonly Dictionary<string, string> variantNumbers = [];
    private long reactedAt;

    /// <param name="now">Without the movement that leads there.</param>
    public void Appear(bool now)
    {
        if (!IsBeginning)
        {
            animator.Fire(Idle);
            animator.Set(Now, now);
        }
        ShowFinger();
    }

    public void SetSleep(bool sleep, bool now)
    {
        isSleeping = sleep;
        if (sleep) blink.Weight = poke.Weight = 0;
        animator.Set("Sleep", sleep);
        animator.Set(Now, now);
        StopVoice();
    }

    /// <summary>The lamp has been switched on.</summary>
    public void Wakeup()
    {
        CrossDreamsManager.Instance?.StopCrossDream();
        animator.Fire("Wakeup");
        FeelHappy();
    }

    /// <summary>A need is satisfied.</summary>
    public void BeHappy()
    {
        if (IsInHealingAnimation()) return;
        SetTriggerRandomInt("Happy", UserData.OnBoardingDone ? 2 : 1);
        FeelHappy();
    }

    /// <summary>The pet has been given something else to wear, and looks at itself.</summary>
    public void PutOn() => SetTriggerRandomInt("PutOn", 3);

    public void OnBuyAsset()
    {
        animator.Fire("BuyAsset");
        FeelHappy();
    }

    /// <summary>The slime is being stirred.</summary>
    public void DragAnim(bool stayHappy)
    {
        SetTriggerRandomInt("PetDrag", 3);
        if (stayHappy) FeelHappy();
    }

    /// <summary>The sleeping pet has a straw between its lips, or not any more.</summary>
    public void Sip(bool isSipping) => animator.Set("Sip", isSipping);

    /// <summary>Somebody rubs the pet with foam, or has just stopped.</summary>
    public void EnjoyWashing(bool isWashed) => animator.Set("Washed", isWashed);

    public void SetRhythm(bool dancing)
    {
        inRhythm = dancing;
        if (dancing) UpdateDissatisfaction();
        animator.Fire(dancing ? "RhythmStart" : "RhythmEnd");
    }

    /// <summary>A swipe in time with the music.</summary>
    public void RhythmRight() => SetTriggerRandomInt("RhythmRight", 10);

    /// <summary>Fires a trigger with one of its variants, never the same one twice in a row.</summary>
    public void SetTriggerRandomInt(string trigger, int variants)
    {
        if (isScreaming) return;
        animator.Fire(trigger);
        string number = VariantOf(trigger);
        int variant = Stage.Random.Next(variants);
        if (variant == (int)animator.Number(number)) variant = (variant + 1) % variants;
        animator.Set(number, variant);
    }

    private string VariantOf(string trigger)
    {
        if (!variantNumbers.TryGetValue(trigger, out string? number)) variantNumbers.Add(trigger, number = trigger + "Index");
        return number;
    }

    private void FeelHappy() => (IsHappy, timerFromHappy, reactedAt) = (true, 0, Clock.Frame);

    /// <summary>The reaction asked for last has had time to begin, and is over.</summary>
    private bool IsBackInIdle() => InIdle() && Clock.Frame > reactedAt + 1;

    private void UpdateHappiness()
    {
        if (!IsHappy) timerFromHappy += Clock.Delta;
        if (IsHappy && IsBackInIdle()) (IsHappy, timerFromHappy) = (false, 0);
    }
}
