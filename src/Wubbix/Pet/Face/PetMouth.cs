using System.Numerics;

namespace Wubbix.Pet;

/// <summary>The mouth: what food and tools are dropped on, and where they are swallowed.</summary>
public sealed class PetMouth(Node swallowPos, Node thermometer) : Component
{
    /// <summary>None until the pet's scene is there.</summary>
    public static PetMouth? Instance => Stage.Current.Scenes.Get<PetMouth>();

    public Node SwallowTarget => swallowPos;

    public Vector3 GetSwallowPos() => swallowPos.Position;

    public bool CheckFood(Node item) => swallowPos.Get<Shape>()!.Contains(item.Position);

    public void SetPropsVisability(bool state) => thermometer.Active = state;

    /// <summary>Over the games and the daily reward only the eyes are left, unless the pet is drinking.</summary>
    public void RefreshVisibility()
    {
        bool isCovered = GamesMenu.Instance is { IsActive: true } || CommonUIManager.DailyRewardPanel is { IsLive: true };
        Node.Active = !isCovered || BlenderEngine.Instance?.IsDrinking() == true;
    }
}
