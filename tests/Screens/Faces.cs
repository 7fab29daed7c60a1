/*
 * Puts a slime and the pet's face on a stand and brings the face into one mood, act or look. PutUp
 * comes first in these pictures: it resets the pet's needs, builds both, and unless the pet is new
 * lets the face appear and settle. The other helpers go on from the face it returns: Act fires an
 * animation trigger, Suffer adds a lasting symptom, Lack lowers a need, and Eat, Wear, Dye and
 * PassBy do what their callers share. Touches queued with Later come after the method has
 * returned, so strips can show what they cause.
 */
using SkiaSharp;
using Wubbix.Ads;
using Wubbix.Pet;
using Wubbix.Slime;

namespace Screens;

/// <summary>The pet's face on the live slime; best seen as strips.</summary>
[Exhibits]
static class Faces
{
    public static void Appears(Stand stand) => PutUp(stand, isNew: true);

    /// <summary>A new player touches the jelly, and there is somebody.</summary>
    public static void Grows(Stand stand)
    {
        // As a new pet the face is initialised but not told to appear; the onboarding step and the
        // two touches below have to bring it out.
        PutUp(stand, isNew: true, PetOnboardingState.TouchForEyes);
        stand.Later(.5f, () => stand.Tap(300, 600));
        stand.Later(3.6f, () => stand.Tap(300, 700));
    }

    public static void Idle(Stand stand) => PutUp(stand);
    public static void Follows(Stand stand)
    {
        PutUp(stand);
        // The finger stays down at the end of the drag, so there is still a touch to follow.
        stand.Drag(80, 1100, 520, 300, 1.5f, holds: true);
    }

    public static void Happy(Stand stand) => Act(stand, "Happy");
    public static void Whistles(Stand stand) => Act(stand, "Whistle");
    /// <summary>
    /// The need is handed over as an action because PutUp sets all four needs to 1; a value set
    /// before that call would be lost.
    /// </summary>
    public static void Bored(Stand stand) => Lack(stand, () => PetStatus.Happiness = .1f);
    public static void Hungry(Stand stand) => Lack(stand, () => PetStatus.Fullness = .1f);
    public static void Dirty(Stand stand) => Lack(stand, () => PetStatus.Cleanliness = .1f);
    public static void Tired(Stand stand) => Lack(stand, () => PetStatus.Wakefullness = .1f);
    public static void Yawns(Stand stand) => Act(stand, "Yawn");
    /// <summary>
    /// Here the change to sleep is played, while Asleep below jumps straight to its end.
    /// </summary>
    public static void FallsAsleep(Stand stand) => PutUp(stand).SetSleep(true, now: false);
    public static void Asleep(Stand stand) => PutUp(stand).SetSleep(true, now: true);
    public static void WakesUp(Stand stand)
    {
        var face = PutUp(stand);
        // Sleep is set at once and held for a second, so that the waking has a sleeping face to
        // start from.
        face.SetSleep(true, now: true);
        stand.Wait(1);
        face.SetSleep(false, now: false);
        face.Wakeup();
    }

    public static void Sick(Stand stand) => PutUp(stand).GoSick();
    public static void Cries(Stand stand) => Suffer(stand, "GoCry", "Cry");
    public static void HasDirtyTeeth(Stand stand) => Suffer(stand, "GoTeeth", "DirtyTeeth");
    public static void Healed(Stand stand) => Act(stand, "Heal");
    public static void BrushesTeeth(Stand stand) => Act(stand, "BrushTeeth");
    public static void GetsInjection(Stand stand) => Act(stand, "SyringeInject");
    public static void InLove(Stand stand) => PutUp(stand).SetInLoveState(true);
    public static void WantsFood(Stand stand) => Act(stand, "PressFood");
    public static void IsFull(Stand stand) => PutUp(stand).DragFood(true);
    public static void Munches(Stand stand) => Eat(stand, CreateElementFood.FoodEffect.Yummy);
    public static void EatsChili(Stand stand) => Eat(stand, CreateElementFood.FoodEffect.Spicy);
    public static void Drinks(Stand stand) => PutUp(stand).SetDrinkEffect(CreateElementFood.FoodEffect.BurpBig);
    public static void Dances(Stand stand) => PutUp(stand).SetRhythm(true);

    public static void Poked(Stand stand)
    {
        PutUp(stand);
        // The finger goes down at 0.1 seconds and up at 1.2, a press of 1.1 seconds, unlike the
        // short tap in Tapped.
        stand.Later(.1f, () => stand.Press(390, 594));
        stand.Later(1.2f, () => stand.Lift(390, 594));
    }

    /// <summary>What the photo booth gets.</summary>
    public static void Photographed(Stand stand)
    {
        var face = PutUp(stand);
        face.Node.Add(PetAccessory.Build(CreateData.Instance.AllPetAccessories["crown"]));
        // A step lets the accessory and the face's camera take their place before the logo is
        // looked up; the second step does the same for the logo before the photo is rendered.
        stand.Step();
        face.GetPhotoCamera().Node.Find("LogoHolder")!.Active = true;
        stand.Step();
        var photo = GameUtils.RenderToTexture(face.GetPhotoCamera(), 1024, 1024);
        stand.Canvas.BringToFront();
        // The square photo of 1024 pixels is drawn into a square of 560, so it keeps its
        // proportions.
        stand.Canvas.Add(new Node("Photo", Rect.OnBoard(300, 400, 560, 560)) { new Photograph(photo) });
    }

    /// <summary>
    /// Draws a finished bitmap over the whole area of its node, scaling it to fit.
    /// </summary>
    private sealed class Photograph(SKBitmap photo) : Component, IDrawn
    {
        public void Draw(Painter painter) => painter.Canvas.DrawBitmap(photo, painter.Area, SKSamplingOptions.Default);
    }

    public static void Tapped(Stand stand)
    {
        PutUp(stand);
        stand.Later(.1f, () => stand.Tap(440, 760));
    }

    public static void Screams(Stand stand) => Act(stand, "Scream");

    public static void SeesChest(Stand stand) => PassBy(stand, AdFlow.FlyingChest);
    public static void SeesWheel(Stand stand) => PassBy(stand, AdFlow.FlyingLuckyWheel);

    /// <summary>
    /// Sends a given bonus past the face. The ads are added before the panel with the offers is
    /// built, and the bonus manager is looked up below the canvas, so the panel must be on it by
    /// then.
    /// </summary>
    private static void PassBy(Stand stand, AdFlow bonus)
    {
        PutUp(stand);
        stand.AddAds();
        stand.Canvas.BringToFront();
        stand.Canvas.Add(FloatingOffersPanel.Build());
        stand.Canvas.GetBelow<FlyingBonusManager>()!.DebugShow(bonus);
    }

    public static void HeartGlasses(Stand stand) => Wear(stand, "heart_glasses");
    public static void PartyHat(Stand stand) => Wear(stand, "party_hat");
    public static void Moustache(Stand stand) => Wear(stand, "moustache");
    public static void Scarf(Stand stand) => Wear(stand, "scarf");
    public static void BunnyEars(Stand stand) => Wear(stand, "bunny_ears");

    /// <summary>
    /// The key must exist among the pet accessories; the piece becomes a child of the face's node.
    /// </summary>
    private static void Wear(Stand stand, string accessory)
    {
        PutUp(stand).Node.Add(PetAccessory.Build(CreateData.Instance.AllPetAccessories[accessory]));
    }

    public static void OceanBlue(Stand stand) => Dye(stand, "OxfordBlue", "irisgreen");
    public static void BerryPink(Stand stand) => Dye(stand, "BerryPink", "irisblue");
    public static void HoneyYellow(Stand stand) => Dye(stand, "HoneyYellow", "irisbrown");
    public static void GrapePurple(Stand stand) => Dye(stand, "GrapePurple", "irisrose");

    /// <summary>
    /// Jelly and iris are keys of two separate tables. The eyelids take the jelly's colour, so both
    /// have to be changed together or the lids would stand out.
    /// </summary>
    private static void Dye(Stand stand, string jelly, string iris)
    {
        var face = PutUp(stand);
        var color = CreateData.Instance.AllProtoColors[jelly].Color;
        Slimer.Instance!.ChangeSlimeColor(color);
        face.SetEyelidFromSlimeColor((SKColor)color);
        face.SetIrisColor(CreateData.Instance.AllIrisColors[iris].Color, effect: false);
    }

    /// <summary>
    /// Fires one trigger on the face's animator and returns the face, so that Suffer can go on with
    /// it.
    /// </summary>
    private static PetFace Act(Stand stand, string trigger)
    {
        var face = PutUp(stand);
        face.Node.GetBelow<FaceAnimator>()!.Fire(trigger);
        return face;
    }

    /// <summary>
    /// The trigger starts the symptom, and the flag of the second name is then left on.
    /// </summary>
    private static void Suffer(Stand stand, string trigger, string symptom) =>
        Act(stand, trigger).Node.GetBelow<FaceAnimator>()!.Set(symptom, true);

    /// <summary>
    /// Runs the change after the face has appeared content, so the picture starts from its reaction
    /// to the need.
    /// </summary>
    private static void Lack(Stand stand, Action need)
    {
        PutUp(stand);
        need();
    }

    private static void Eat(Stand stand, CreateElementFood.FoodEffect effect)
    {
        var face = PutUp(stand);
        // The pet is shown food for a second first. The effect is set before the munching begins,
        // since it is what follows the food.
        face.DragFood(true);
        stand.Wait(1);
        face.SetPostFoodAction(effect);
        face.MunchFood();
    }

    /// <summary>
    /// Builds the slime and the face and returns the face. A new pet comes back before Appear,
    /// right after Init; any other has had three seconds to settle.
    /// </summary>
    private static PetFace PutUp(Stand stand, bool isNew = false, PetOnboardingState step = PetOnboardingState.Done)
    {
        UserData.OnboardingState = step;
        // All needs start full, so no lack from elsewhere colours the mood.
        PetStatus.Happiness = PetStatus.Fullness = PetStatus.Cleanliness = PetStatus.Wakefullness = 1;
        stand.ViewSize = SlimeScene.CameraSize;
        stand.Scene.Add(SlimeScene.BuildSlime("lagoon"));
        stand.Scene.Add(PetFace.Build());
        // One step passes before the face is fetched through its static Instance and initialised.
        stand.Step();
        var face = PetFace.Instance!;
        face.Init();
        if (isNew) return face;
        face.Appear(now: true);
        stand.Wait(3);
        return face;
    }
}
