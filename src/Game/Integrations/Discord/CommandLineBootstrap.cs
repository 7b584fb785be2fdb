using System.Diagnostics.CodeAnalysis;
using Ironwake.Platform;

namespace Ironwake.Integrations.Discord;

/// <summary>What the command line asks of online play. An argument that doesn't fit is passed over.</summary>
public static class CommandLineBootstrap
{
    private const string FlagSource = "cmdline";

    private static readonly (string Name, Action<string> Take)[] Flags =
    [
        ("join", code => PendingJoinCodeRouter.TrySetLobbyCode(code, FlagSource)),
        ("rankedJoin", code => PendingJoinCodeRouter.TrySetRankedLobbyCode(code, FlagSource)),
        ("challengeTarget", playerId => PendingJoinCodeRouter.TrySetOpenChallengeTarget(playerId, FlagSource)),
        ("authProfile", profile => AuthProfile = SanitiseSuffix(profile)),
        ("saveSuffix", suffix => SaveSuffix = SanitiseSuffix(suffix)),
    ];

    /// <summary>The account to sign in with, if not the usual one.</summary>
    public static string? AuthProfile { get; private set; }

    /// <summary>Part of the names of the saved game's files, if it isn't the usual one.</summary>
    public static string? SaveSuffix { get; private set; }

    /// <summary>Runs before the saved game is first touched.</summary>
    public static void Parse(IReadOnlyList<string?> arguments)
    {
        AuthProfile = SaveSuffix = null;
        if (PlatformServices.Activation.IsBatchMode || arguments.Count == 0)
            return;

        for (int i = 0; i < arguments.Count; i++)
        {
            if (arguments[i] is { Length: > 0 } argument && !TryTakeFlag(arguments, ref i))
                PendingJoinCodeRouter.TryParseUri(argument, "cmdline-uri");
        }

        PendingJoinCodeRouter.TryParseUri(PlatformServices.Activation.LaunchLink, "absoluteURL");
    }

    /// <summary>Whether an option, with one dash or two, is one of those read here.</summary>
    public static bool IsFlag(string option) => Flags.Any(flag => Names(option, flag.Name));

    /// <summary>Makes a name fit for a file: all but letters and digits becomes "_".</summary>
    public static string? SanitiseSuffix(string? suffix) =>
        string.IsNullOrWhiteSpace(suffix) ? null : string.Concat(suffix.Trim().Select(letter => char.IsLetterOrDigit(letter) ? letter : '_'));

    private static bool Names(string option, string flag) =>
        option.Equals($"-{flag}", StringComparison.OrdinalIgnoreCase) || option.Equals($"--{flag}", StringComparison.OrdinalIgnoreCase);

    private static bool TryTakeFlag(IReadOnlyList<string?> arguments, ref int index)
    {
        foreach ((string name, Action<string> take) in Flags)
        {
            if (!TryReadValue(arguments, ref index, name, out string? value))
                continue;

            take(value);
            return true;
        }

        return false;
    }

    /// <summary>The value follows a "=", or is the next argument whatever that looks like.</summary>
    private static bool TryReadValue(IReadOnlyList<string?> arguments, ref int index, string flag, [NotNullWhen(true)] out string? value)
    {
        value = null;
        string[] nameAndValue = (arguments[index] ?? "").Split('=', count: 2);
        if (!Names(nameAndValue[0], flag))
            return false;

        if (nameAndValue.Length == 2)
            value = nameAndValue[1];
        else if (index + 1 < arguments.Count)
            value = arguments[++index];
        return !string.IsNullOrWhiteSpace(value);
    }
}
