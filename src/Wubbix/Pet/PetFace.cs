using System.Numerics;
using Engine;
using SkiaSharp;

namespace Wubbix.Pet;

/// <summary>Eyes, mouth and mood of the pet.</summary>
public sealed partial class PetFace : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static PetFace? Instance => Stage.Current.Scenes.Get<PetFace>();

    public bool IsSick => false;
    public bool IsHappy => false;
    public bool IsInLove => false;

    /// <summary>Binds the face to the slime, once that has its look.</summary>
    public void Init() { }

    /// <summary>False while the pet gets an injection.</summary>
    public bool IsTabSwitchingAvailable() => true;

    /// <param name="now">Without the movement that leads there.</param>
    public void Appear(bool now) { }
    public void SetSleep(bool sleep, bool now) { }
    public void AnimatorOnDisable() { }

    public void BeHappy() { }
    public void OnBuyAsset() { }
    public void Reset() { }

    /// <summary>Asks the eyes to look at a place of the world in this frame; the highest priority wins.</summary>
    public void LookAt(Vector3 position, int priority) { }

    public void SetIrisColor(SKColor color, bool effect) { }
    public void SetEyelidFromSlimeColor(SKColor color) { }
}
