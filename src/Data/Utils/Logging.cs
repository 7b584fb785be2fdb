/*
 * Filters tagged log lines and passes them to the engine's log. The public methods differ only in
 * level and message, and the compiler fills in the caller's member, file and line; all of them end
 * in Write. That drops a line whose level is too fine or whose tag is off, and formats the rest.
 * The switches are read from the constants of Tags on first use and kept from then on.
 */
using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Ironwake.Engine;

namespace Ironwake.Utils;

/// <summary>
/// The developers' log, with a switch for each of the <see cref="Tags"/>. Only builds with ENABLE_LOGS contain the
/// calls; elsewhere not even their arguments are worked out.
/// </summary>
public static class Logging
{
    private const string BuildSwitch = "ENABLE_LOGS";

    /// <summary>Logs every tag, whatever its switch says.</summary>
    private const bool LOG_ALL = false;

    private const LoggingLevel LOG_LEVEL = LoggingLevel.Normal;

    /// <summary>
    /// Lazy, so that the reflection runs once, at the first line that passes the level check or the
    /// first reading of TagsToActiveness.
    /// </summary>
    private static readonly Lazy<IReadOnlyDictionary<string, bool>> Activeness = new(FindActiveness);

    public static IReadOnlyDictionary<string, bool> TagsToActiveness => Activeness.Value;

    [Conditional(BuildSwitch)]
    public static void LogMethod(
        string tag, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Normal, tag, null, member, file, line);

    [Conditional(BuildSwitch)]
    public static void Log(
        string tag, object? message, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Normal, tag, message, member, file, line);

    [Conditional(BuildSwitch)]
    public static void VerboseMethod(
        string tag, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Verbose, tag, null, member, file, line);

    [Conditional(BuildSwitch)]
    public static void Verbose(
        string tag, string message, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Verbose, tag, message, member, file, line);

    [Conditional(BuildSwitch)]
    public static void Warn(
        string tag, string message, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Warning, tag, message, member, file, line);

    private static void Write(LoggingLevel level, string tag, object? message, string member, string file, int line)
    {
        // Greater levels matter less: with LOG_LEVEL at Normal (1), Verbose (2) is dropped
        // whatever its tag, while Warning (0) still needs an active tag. A tag that isn't in the
        // dictionary counts as off.
        if (level > LOG_LEVEL || !(LOG_ALL || TagsToActiveness.GetValueOrDefault(tag)))
            return;

        // Cuts the folders off, with either kind of slash: "src/Data/A.cs" gives "A.cs". Without a
        // slash the index is -1, so the cut starts at 0 and keeps the whole name.
        string fileName = file[(file.AsSpan().LastIndexOfAny('\\', '/') + 1)..];
        string text = $"{GameHost.Current.TimeProvider.GetLocalNow():hh:mm:ss.fff} - {tag}:  {fileName}:{member}[{line}]: {message}";
        if (level == LoggingLevel.Warning)
            Engine.Log.Warning(text);
        else
            Engine.Log.Information(text);
    }

    /// <summary>
    /// Every public static field of Tags has to be a string constant with a value of its own:
    /// GetRawConstantValue throws for other fields, and ToDictionary for a repeated tag. Only
    /// ALWAYS and GENERIC start switched on.
    /// </summary>
    private static Dictionary<string, bool> FindActiveness() => typeof(Tags)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (string)field.GetRawConstantValue()!)
        .ToDictionary(static tag => tag, static tag => tag is Tags.ALWAYS or Tags.GENERIC);
}
