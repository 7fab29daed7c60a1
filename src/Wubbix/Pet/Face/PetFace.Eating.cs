using System.Numerics;

namespace Wubbix.Pet;

/// <summary>Food and drinks.</summary>
public sealed partial class PetFace
{
    private const int MunchingPriority = -5;
    private const float SettledAfter = .1f;

    /// <param name="drag">Picked up; else let go.</param>
    public void DragFood(bool drag)
    {
        if (IsSick || BlenderEngine.Instance is { IsActive: true }) return;
        isDraggingFood = drag;
        animator.Appetite.IsAwake = false;
        animator.Unfire("PressFood");
        animator.Unfire("ReleaseFood");
        animator.Unfire("PetNo");
        StopVoice();
        animator.Fire(!drag ? "ReleaseFood" : DraggableFood.Instance is { CanEat: true } ? "PressFood" : "PetNo");
    }

    public void MunchFood()
    {
        SetTriggerRandomInt("MunchFood", 3);
        isMunching = true;
        reactedAt = Clock.Frame;
    }

    /// <summary>How the food tastes once it is swallowed.</summary>
    public void SetPostFoodAction(CreateElementFood.FoodEffect effect) => animator.Set("FoodEffect", (int)effect);

    public void SetDrinkEffect(CreateElementFood.FoodEffect effect)
    {
        UpdateDissatisfaction();
        animator.Fire("PetDrink");
        isDrinkTrigger = true;
        reactedAt = Clock.Frame;
        SetPostFoodAction(effect);
    }

    /// <summary>The lips are on the straw. The clip calls it.</summary>
    public void SetStartedDrinking()
    {
        IsHappy = isDrinkingStarted = true;
        timeInDrink = 0;
    }

    /// <summary>Opens the mouth for food that is being carried about.</summary>
    public void LongFor(Vector3 food)
    {
        const float AtLips = .7f, FarAway = 2.6f, Beside = 1.2f;
        var way = food - mouth.GetSwallowPos();
        float distance = new Vector2(way.X, way.Y).Length();
        animator.Appetite.Feel(1 - Math.Clamp((distance - AtLips) / (FarAway - AtLips), 0, 1), Math.Clamp(way.X / Beside, -1, 1));
    }

    private void UpdateMunching()
    {
        if (!isMunching) return;
        if (IsBackInIdle()) isMunching = false;
        else LookAt(mouth.GetSwallowPos(), MunchingPriority);
    }

    private bool IsDrinking()
    {
        if (!isDrinkingStarted)
        {
            timerFromHappy += Clock.Delta;
            timeInDrink = 0;
            // A drink that something else has kept from beginning is over, too.
            if (IsBackInIdle()) isDrinkTrigger = false;
            return false;
        }
        if (InIdle() && timeInDrink > SettledAfter)
        {
            isDrinkingStarted = isDrinkTrigger = false;
            timerFromHappy = 0;
        }
        timeInDrink += Clock.Delta;
        return true;
    }
}
