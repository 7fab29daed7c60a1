namespace Wubbix.Pet;

/// <summary>Something that a finger can pick up and carry over the pet. Meanwhile that finger doesn't touch the pet itself.</summary>
public interface IFingerHolder
{
    bool IsTouchingFinger(Finger finger);
}
