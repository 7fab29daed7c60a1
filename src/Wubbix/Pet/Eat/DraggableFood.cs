using Engine;
using Wubbix.Progress;

namespace Wubbix.Pet;

/// <summary>The food on the plate.</summary>
public sealed partial class DraggableFood : Component
{
    /// <summary>None until its scene is there.</summary>
    public static DraggableFood? Instance => Stage.Current.Scenes.Get<DraggableFood>();

    /// <summary>The pet has room for the food that is being dragged.</summary>
    public bool CanEat => true;

    /// <summary>Shows where the food goes.</summary>
    public void ShowFinger() { }

    public void Set(CreateElementFood food) { }
}
