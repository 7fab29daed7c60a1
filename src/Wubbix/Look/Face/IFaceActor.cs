namespace Wubbix.Look;

/// <summary>What the face's clips have done by whoever the face belongs to.</summary>
public interface IFaceActor
{
    void PlaySound(string name);

    /// <param name="recipe">Name of a file in data/particles.</param>
    void ShowEffect(string recipe);

    void JoltJelly(float force);
}
