using System.Reflection;

namespace Screens;

/// <summary>A screen or piece in one of its states, found by itself through <see cref="ExhibitsAttribute"/>.</summary>
sealed record Exhibit(string Name, Action<Stand> PutUp)
{
    public static IEnumerable<Exhibit> All() =>
        from type in typeof(Exhibit).Assembly.GetTypes()
        where type.IsDefined(typeof(ExhibitsAttribute))
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        let name = $"{type.Name}.{method.Name}"
        orderby name
        select new Exhibit(name, method.CreateDelegate<Action<Stand>>());
}
