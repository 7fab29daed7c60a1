/*
 * Collects up to two foods and mixes them into one drink. Add places a food and calls onFull when
 * the jar has no more room; StartMixContent takes the foods from the inventory and sets the Swirl
 * flag. The cues of that animation then start sound, foods and colours, and finally GotoDrinkMode,
 * which stops the mixing and calls onMixed. The list of foods and isPaid are shared by all these
 * steps: isPaid tells whether the pieces in the jar have left the inventory, and so whether a
 * refund is due.
 */
using System.Numerics;
using SkiaSharp;
using Wubbix.Collections;

namespace Wubbix.Pet;

/// <summary>The blender's jar: takes two foods and turns them into a shake of their colours.</summary>
public sealed partial class BlenderContent : Component, IUpdated
{
    private const int Room = 2;

    /// <summary>Seconds in which the colours meet.</summary>
    private const float WaterBlendAnim = 1.6f;

    private readonly List<(Node Image, CreateElementFood Food)> foodsInBlender = [];
    private Tween? waterBlend;
    private bool isPaid;
    private AudioSource? blendingSound;

    /// <summary>Of the finished drink.</summary>
    public SKColorF ShakeColor { get; private set; }

    public bool IsFull => Count() == Room;

    public int Count() => foodsInBlender.Count;

    /// <summary>In the order in which they fell in; none for an empty jar.</summary>
    public IEnumerable<CreateElementFood>? FoodsContent => Count() == 0 ? null : foodsInBlender.Select(static f => f.Food);

    /// <summary>Pieces that lie in the jar but are still the player's: only mixing uses them up.</summary>
    public int CountUnmixed(CreateElementFood food)
    {
        // Two equal foods in an unpaid jar give 2; once mixing has paid for them, the answer is 0.
        int count = 0;
        if (!isPaid)
            foreach (var (_, inside) in foodsInBlender)
                if (inside == food) count++;
        return count;
    }

    public bool IsBlenderAnimWork() => animator.Flag("Swirl");

    public bool CanAddToBlender(Vector2 screenPos) =>
        IsLive && Count() < Room && !IsBlenderAnimWork() && Camera.Main is { } camera && content.Rect!.Contains(camera.ToNode(screenPos, content));

    /// <param name="posInBlender">Where the next food will lie.</param>
    public bool CanAddToBlender(Vector2 screenPos, out Vector3 posInBlender)
    {
        bool canAdd = CanAddToBlender(screenPos);
        // The count before adding is the index of the next free place. When nothing can be added,
        // the position is only a default and must not be used.
        posInBlender = canAdd ? foodPositions[Count()].Position : default;
        return canAdd;
    }

    public bool Add(CreateElementFood food, Vector2 screenPos)
    {
        if (!CanAddToBlender(screenPos)) return false;
        var image = BuildFood(food);
        // Place and colour are chosen by the count before the food joins the list: the first food
        // colours the drink, the second the swirl.
        foodPositions[Count()].Add(image);
        if (Count() == 0) liquid.Colour = food.BlenderColor;
        else liquid.SwirlColour = food.BlenderColor;
        foodsInBlender.Add((image, food));
        Splash(food.BlenderColor);
        AppManager.AnalyticsEvent("BlenderFlowAdd", new() { ["item"] = food.Name, ["count"] = Count() });
        // Called last, so that the listener finds the food in the list and the jar full.
        if (IsFull) onFull();
        return true;
    }

    // ---- mixing

    public void StartMixContent()
    {
        // A second start during mixing is ignored. Otherwise the jar must hold two foods, as both
        // are read by index below.
        if (IsBlenderAnimWork()) return;
        animator.Set("Swirl", true);
        Pay();
        DailyMissionsManager.MissionProgress(MissionType.UseBlender);
        AppManager.AnalyticsEvent("BlenderFlowStart", new() { ["item1"] = foodsInBlender[0].Food.Name, ["item2"] = foodsInBlender[1].Food.Name });
    }

    public void StartBlendFoodItems()
    {
        foreach (var (image, _) in foodsInBlender) image.Get<Animator>()!.Fire("Blend");
    }

    public void StartWaterBlend()
    {
        if (waterBlend is { IsRunning: true } || Count() == 0) return;
        // Must be set before the tween starts, because each of its steps reads ShakeColor as the
        // common goal of both colours.
        ShakeColor = MixColours();
        var (first, last) = (foodsInBlender[0].Food.BlenderColor, foodsInBlender[^1].Food.BlenderColor);
        waterBlend = Tween.Run(Node, WaterBlendAnim, share =>
            (liquid.Colour, liquid.SwirlColour) = (Easings.Blend(first, ShakeColor, share), Easings.Blend(last, ShakeColor, share)), EaseFunc.Linear);
    }

    public void StartMixSound()
    {
        if (blendingSound is not { IsPlaying: true }) blendingSound = AudioManager.Instance.Play("Blender");
    }

    /// <summary>Clips call it when all is mixed.</summary>
    public void GotoDrinkMode()
    {
        // With placement 0 the switch is handed to the ad call as its callback instead of being
        // made here.
        if (BlenderEngine.AdPlacement == 0) Ads.AdManager.TryShowAd(Ads.AdFlow.BlenderDrink, SwitchSettingToDrink);
        else SwitchSettingToDrink();
    }

    public void StopMixContent()
    {
        blendingSound?.Stop();
        animator.Set("Swirl", false);
        // The colours stay where the blend had brought them.
        waterBlend?.Cancel();
    }

    public void ClearContent(bool returnToInventory)
    {
        bool hadFood = Count() > 0;
        // Has to come before the list is cleared, since the refund walks through it. Foods not yet
        // paid for never left the inventory, so nothing is added for them.
        if (returnToInventory) Refund();
        foreach (var (image, _) in foodsInBlender) image.Destroy();
        foodsInBlender.Clear();
        waterBlend?.Cancel();
        // Without this, the next two foods would count as paid and be mixed for free.
        isPaid = false;
        if (hadFood) EatRoomMenu.Instance?.TryShowFood(0);
    }

    public void EmptyContent()
    {
        ClearContent(returnToInventory: false);
        // Only here does the drink go back to plain milk; ClearContent alone leaves its colour,
        // and the level sinks gradually.
        Rinse();
    }

    public void Update() => Settle(Clock.Delta);

    private void SwitchSettingToDrink()
    {
        StopMixContent();
        onMixed();
    }

    private void Pay()
    {
        // Makes sure that one filling is taken from the inventory only once.
        if (isPaid) return;
        isPaid = true;
        foreach (var (_, food) in foodsInBlender) UserData.Instance.RemoveElementFromInventory(food);
    }

    /// <summary>The drink has come to nothing.</summary>
    public void Refund()
    {
        if (!isPaid) return;
        // A second call therefore gives nothing back. The foods stay in the jar and count as
        // unmixed again.
        isPaid = false;
        foreach (var (_, food) in foodsInBlender) UserData.Instance.AddElementToInventory(food);
    }

    /// <summary>Halfway between all foods, but always bright.</summary>
    private SKColorF MixColours()
    {
        const float Bright = .9f;
        var mean = new Vector3();
        foreach (var (_, food) in foodsInBlender)
        {
            SKColorF colour = food.BlenderColor;
            // Dividing each part by the count makes the sum an average.
            mean += new Vector3(colour.Red, colour.Green, colour.Blue) / Count();
        }
        var hsv = GameUtils.GetVector3ColorHSV(new SKColorF(mean.X, mean.Y, mean.Z));
        // Keeps hue and saturation but replaces the brightness, so dark foods give a bright drink
        // too. Pure red and pure yellow average to (1, .5, 0), which is hue 30 at full saturation,
        // and come out as (.9, .45, 0). The same .9 is also the opacity.
        return SKColorF.FromHsv(hsv.X * 360, hsv.Y * 100, Bright * 100, Bright);
    }
}
