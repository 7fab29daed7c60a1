using System.Collections.Concurrent;
using System.Reflection;

namespace Wubbix.Slime;

/// <summary>How one of our types is told in object-graph files: its name, its library, and its fields in the order of declaration.</summary>
internal sealed class StoredClass
{
    private const string CoreLibrary = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";
    private const string GameLibrary = "Wubbix, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
    private const string EngineLibrary = "Engine, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";

    /// <summary>All libraries that files name, in the order of their numbers.</summary>
    public static readonly string[] Libraries = [GameLibrary, EngineLibrary];

    private static readonly ConcurrentDictionary<Type, StoredClass> Known = [];

    private StoredClass(Type type)
    {
        Name = NameOf(type);
        Library = type == typeof(LightKind) ? 1 : 0;
        Fields = type.IsEnum
            ? [("value__", type.GetEnumUnderlyingType(), null)]
            : [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(field => field.MetadataToken).Select(field => (NameOf(field), field.FieldType, field))];
    }

    public string Name { get; }

    /// <summary>Index into <see cref="Libraries"/>.</summary>
    public int Library { get; }

    /// <summary>An enumeration has one, which stands for its number.</summary>
    public (string Name, Type Type, FieldInfo? Field)[] Fields { get; }

    public static StoredClass Of(Type type) => Known.GetOrAdd(type, static type => new StoredClass(type));

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    public static string NameOf(Type type)
    {
        if (!IsList(type)) return type == typeof(string) ? "System.String" : type.Name;
        var item = type.GenericTypeArguments[0];
        return $"System.Collections.Generic.List`1[[{NameOf(item)}, {(item == typeof(string) ? CoreLibrary : GameLibrary)}]]";
    }

    private static string NameOf(FieldInfo field) =>
        field.GetCustomAttribute<StoredAsAttribute>()?.Name ?? char.ToLowerInvariant(field.Name[0]) + field.Name[1..];
}
