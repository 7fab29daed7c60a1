namespace Wubbix.Slime;

/// <summary>The name of a field in object-graph files, where it differs.</summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class StoredAsAttribute(string name) : Attribute
{
    public string Name => name;
}
