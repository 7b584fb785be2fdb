/*
 * Settles the address and ports of a dedicated server and keeps them in the preferences. The
 * constructor writes the defaults and then goes through the command line, where a key such as
 * -port is looked up in a table of setters. The static properties read the stored values back, so
 * construct an instance before using them.
 */
using System.Globalization;
using System.Text;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.PvP.Matchplay.Server;

/// <summary>Where a dedicated server listens. Making one puts the defaults into the preferences, then the command line's values.</summary>
public sealed class ApplicationData
{
    private const string IPKey = "ip";
    private const string PortKey = "port";
    private const string QueryPortKey = "queryPort";

    private readonly Dictionary<string, Action<string>> _commands = new()
    {
        [$"-{IPKey}"] = SetIP, [$"-{PortKey}"] = SetPort, [$"-{QueryPortKey}"] = SetQueryPort,
    };

    public ApplicationData(IReadOnlyList<string> arguments)
    {
        SetIP("127.0.0.1");
        SetPort("7777");
        SetQueryPort("7787");
        ProcessCommandLineArguments(arguments);
    }

    public static string IP => Store.GetText(IPKey);

    public static int Port => Store.GetNumber(PortKey);

    public static int QPort => Store.GetNumber(QueryPortKey);

    private static Preferences Store => GameHost.Current.Preferences;

    private static void SetIP(string text) => Store.Set(IPKey, text);

    private static void SetPort(string text) => SetNumber(PortKey, text, "port");

    private static void SetQueryPort(string text) => SetNumber(QueryPortKey, text, "query port");

    /// <summary>
    /// Text that isn't a whole number leaves the stored value: after -port abc the port is still
    /// 7777.
    /// </summary>
    private static void SetNumber(string key, string text, string what)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int number))
            Store.Set(key, number);
        else
            Log.Error($"{text} does not contain a parseable {what}!");
    }

    private void ProcessCommandLineArguments(IReadOnlyList<string> arguments)
    {
        StringBuilder accepted = new("Launch Args: \n");
        for (int i = 0; i < arguments.Count; i++)
        {
            string next = arguments.ElementAtOrDefault(i + 1) ?? "";
            // A key followed by another key is skipped: in -port -queryPort 9000 the port keeps
            // its default and only the query port changes.
            if (!_commands.TryGetValue(arguments[i], out Action<string>? command) || _commands.ContainsKey(next))
                continue;

            command(next);
            // The extra i++ steps over the value, so it isn't looked up as a key.
            accepted.Append($"{arguments[i++]} : {next}\n");
        }

        Log.Information(accepted.ToString());
    }
}
