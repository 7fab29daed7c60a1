namespace Wubbix.Pet;

public sealed partial class DraggableFood
{
    public enum State
    {
        /// <summary>There is nothing to eat.</summary>
        OFF = 0,

        /// <summary>Lies on the plate.</summary>
        WAIT = 1,

        DRAG = 2,
        SWALLOW = 3,

        /// <summary>Has missed everything.</summary>
        THROW = 4,

        /// <summary>Glides back to the plate: the pet doesn't want it.</summary>
        RETURN = 5,

        GO_TO_BLENDER = 6,
    }
}
