/*
 * Runs the operation a clip names by reflection. Call has Find search the animator's node and then
 * its parents, remembers the component and method by operation name, and fills in the arguments; a
 * miss or failure is logged and doesn't reach the animation.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Finds the operations that clips call by name: public ones of the nearest component at or above the animator.</summary>
internal sealed class ClipCaller(Animator animator)
{
    private readonly Dictionary<string, (Component Component, MethodInfo Method)> known = [];

    public void Call(ClipCall call)
    {
        if (Find(call) is not var (component, method)) return;
        // Without wrapping, the log gets the operation's own exception instead of a
        // TargetInvocationException; values that can't be converted end up in the same catch.
        try { method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, Arguments(method, call.Value), CultureInfo.InvariantCulture); }
        catch (Exception e) { Log.Exception(e, $"{call.Operation}, called by a clip of {animator}, failed."); }
    }

    private (Component, MethodInfo)? Find(ClipCall call)
    {
        if (known.TryGetValue(call.Operation, out var found) && !found.Component.IsGone) return found;
        for (var node = animator.Node; node is not null; node = node.Parent)
        {
            foreach (var component in node.Components)
            {
                var method = component.GetType().GetMethods().FirstOrDefault(m => m.Name == call.Operation && Fits(m, call.Value));
                if (method is not null) return known[call.Operation] = (component, method);
            }
        }
        Log.Error($"A clip of {animator} calls {call.Operation}, but no component at or above it has such a public operation.");
        return null;
    }

    /// <summary>
    /// With a value, (int a, int b = 1) fits and (int a, int b) doesn't; without one, every
    /// parameter needs a default.
    /// </summary>
    private static bool Fits(MethodInfo method, object? value)
    {
        var parameters = method.GetParameters();
        int given = value is null ? 0 : 1;
        return parameters.Length >= given && parameters.Skip(given).All(p => p.HasDefaultValue);
    }

    private static object?[] Arguments(MethodInfo method, object? value)
    {
        var parameters = method.GetParameters();
        // Fits has made sure that only the first parameter may lack a default, and only when a
        // value is there to overwrite it.
        var arguments = parameters.Select(p => p.DefaultValue).ToArray();
        if (value is not null)
        {
            var type = parameters[0].ParameterType;
            arguments[0] = type.IsEnum ? Enum.ToObject(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
        }
        return arguments;
    }
}
