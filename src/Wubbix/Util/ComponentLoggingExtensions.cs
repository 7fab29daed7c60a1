/*
 * Builds log lines from a component's runtime type, a formatted message and its node's name. The
 * public methods end in Write, which returns the component so that calls can be chained, except
 * LogNullException, which throws.
 */
using System.Globalization;

namespace Wubbix.Util;

/// <summary>Log lines that name their component, "Pill::Starting [Pill1]".</summary>
public static class ComponentLoggingExtensions
{
    /// <summary>
    /// The format passes through string.Format even without arguments, so literal braces must be
    /// doubled or it throws.
    /// </summary>
    public static T LogMessage<T>(this T component, string format, params object[] args) where T : Component => Write(Log.Message, component, format, args);
    public static T LogWarning<T>(this T component, string format, params object[] args) where T : Component => Write(Log.Warning, component, format, args);
    public static T LogError<T>(this T component, string format, params object[] args) where T : Component => Write(Log.Error, component, format, args);

    public static T LogWakingUp<T>(this T component) where T : Component => component.LogMessage("WakingUp");
    public static T LogStarting<T>(this T component) where T : Component => component.LogMessage("Starting");
    public static T LogEnabling<T>(this T component) where T : Component => component.LogMessage("Enabling");
    public static T LogInitializing<T>(this T component) where T : Component => component.LogMessage("Initializing");
    public static T LogDisabling<T>(this T component) where T : Component => component.LogMessage("Disabling");
    public static T LogDestroying<T>(this T component) where T : Component => component.LogMessage("Destroying");

    /// <summary>Logs what is missing, then fails.</summary>
    public static T LogNullException<T>(this T component, string format, params object[] args) where T : Component
    {
        component.LogError(format, args);
        // The exception carries only the formatted text; type and node name stand in the log line
        // before it. The return type merely lets the call stand where a T is expected.
        throw new NullReferenceException(Format(format, args));
    }

    /// <summary>
    /// A failed condition logs an error and goes on. The message travels as an argument, so braces
    /// in it are harmless.
    /// </summary>
    public static T Assert<T>(this T component, bool condition, string message) where T : Component =>
        condition ? component : component.LogError("{0}", message);

    private static T Write<T>(Action<string> log, T component, string format, object[] args) where T : Component
    {
        log($"{component.GetType().Name}::{Format(format, args)} [{component.Node.Name}]");
        return component;
    }

    /// <summary>
    /// The invariant culture writes 1.5 with a point on every device.
    /// </summary>
    private static string Format(string format, object[] args) => string.Format(CultureInfo.InvariantCulture, format, args);
}
