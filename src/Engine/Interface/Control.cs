namespace Engine;

/// <summary>A piece that answers the player, unless it or a group around it is switched off.</summary>
public abstract class Control : TouchArea
{
    public bool Interactable { get; set; } = true;

    public bool IsInteractable
    {
        get
        {
            if (!Interactable) return false;
            for (var node = Node; node is not null; node = node.Parent)
                if (node.Get<Group>() is { IsLive: true, Interactable: false }) return false;
            return true;
        }
    }
}
