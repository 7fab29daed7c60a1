namespace Engine;

/// <summary>What one animator makes of one number.</summary>
internal sealed class Mover(RestingValue value)
{
    private float now, next;
    private bool isWanted;

    public bool IsMoving { get; private set; }
    public float Now => IsMoving ? now : value.Neutral;
    public float Neutral => value.Neutral;

    /// <summary>Moves the coming value towards what a layer wants, as far as its weight says.</summary>
    public void Want(float goal, float weight)
    {
        if (!isWanted) next = Neutral;
        isWanted = true;
        next += (goal - next) * weight;
    }

    /// <summary>Shows what the layers wanted. What none wants any more goes back to rest, once, and is left alone.</summary>
    public void Apply()
    {
        if (!isWanted && !IsMoving) return;
        if (isWanted != IsMoving) Join(isWanted);
        now = next;
        isWanted = false;
        value.Apply();
    }

    /// <summary>For what moves a number without any layers; neutral leaves it alone.</summary>
    public void Show(float goal)
    {
        if (goal != Neutral) Want(goal, 1);
        Apply();
    }

    public void Rest()
    {
        isWanted = false;
        Apply();
    }

    private void Join(bool isMoving)
    {
        IsMoving = isMoving;
        if (isMoving) value.Add(this);
        else value.Remove(this);
    }
}
