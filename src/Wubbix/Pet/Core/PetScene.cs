using Wubbix.Minigames;
using Wubbix.Slime;

namespace Wubbix.Pet;

/// <summary>The pet with all that lies on it, from the back to the front. The furniture of its rooms belongs to their menus.</summary>
public static class PetScene
{
    /// <summary>A unit of the drawing boards in the world.</summary>
    public const float Pixel = 2 * SlimeScene.CameraSize / Canvas.BoardHeight;

    public static Node Build()
    {
        var manager = new WubbixManager();
        return new("Pet")
        {
            manager,
            DiscoVFX.Build(),
            manager.ScarfPlace,
            DirtManager.Build(),
            Foam.Build(),
            DressingMirror.Build(),
            PetFace.Build(),
            manager.BuildEffects(),
            FlyManager.Build(),
        };
    }
}
