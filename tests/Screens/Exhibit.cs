using System.Reflection;

namespace Screens;

/// <summary>A screen or piece in one of its states, found by itself through <see cref="ExhibitsAttribute"/>.</summary>
sealed record Exhibit(string Name, Action<Stand> PutUp)
{
    public string Class => Name[..Name.IndexOf('.')];
    public ApprovedPicture Approved => new(Name);

    public static IEnumerable<Exhibit> All() =>
        from type in typeof(Exhibit).Assembly.GetTypes()
        where type.IsDefined(typeof(ExhibitsAttribute))
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        from exhibit in From(type, method)
        orderby exhibit.Name
        select exhibit;

    /// <summary>A method puts up one exhibit, or lists several that it makes from data.</summary>
    private static IEnumerable<Exhibit> From(Type type, MethodInfo method) =>
        method.ReturnType == typeof(void)
            ? [new($"{type.Name}.{method.Name}", method.CreateDelegate<Action<Stand>>())]
            : method.CreateDelegate<Func<IEnumerable<Exhibit>>>()();
}
