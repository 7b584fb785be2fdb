using System.Globalization;
using Ironwake.Content.Layouts;
using Ironwake.Integrations.Discord;
using Ironwake.Online.Client;

namespace Ironwake.Desktop;

/// <summary>What the command line asks for, apart from what <see cref="CommandLineBootstrap"/> reads.</summary>
internal sealed record LaunchOptions
{
    public const string Usage =
        """
        Ironwake [--data DIR] [--saveSuffix NAME] [--server ADDRESS] [--scene NAME] [--size WxH] [--verbose] [LINK]
          --data DIR            keep saved games and settings in this folder
          --saveSuffix NAME     play another saved game of the folder
          --server ADDRESS      play online on this server; without one the game runs its own
          --scene NAME          start with this scene
          --size WxH            a window of this size, whatever the settings say; a desktop may enlarge it
          --verbose             log what loads and how long it takes, not only warnings and errors
          --authProfile NAME    sign in with another account
          --join CODE           join the private match with this code
          --rankedJoin CODE     join the public match with this code
          --challengeTarget ID  challenge this player through the companion service
          --help                show these lines and end
          LINK                  a join link, such as ironwake://join?code=CODE
        One dash will do, and so will --name=value.
        """;

    /// <summary>The folder for what lasts; the usual one if left out.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The server to play on; the game's own if left out.</summary>
    public ServerAddress? Server { get; init; }

    public string Scene { get; init; } = GameScenes.First;

    public int Width { get; init; } = 1600;

    public int Height { get; init; } = 900;

    /// <summary>Whether the size was asked for, and so holds over the settings.</summary>
    public bool HasSize { get; init; }

    /// <summary>Whether the terminal gets the log's information lines too.</summary>
    public bool IsVerbose { get; init; }

    /// <summary>Whether <see cref="Usage"/> is all that is wanted.</summary>
    public bool AsksForHelp { get; init; }

    /// <summary>Reads the arguments; throws a <see cref="FormatException"/> that says what is wrong with them.</summary>
    public static LaunchOptions Read(ReadOnlySpan<string> arguments)
    {
        LaunchOptions options = new();
        for (int i = 0; i < arguments.Length; i++)
        {
            if (arguments[i].ToLowerInvariant() is "--verbose" or "-verbose")
            {
                options = options with { IsVerbose = true };
                continue;
            }

            if (arguments[i].ToLowerInvariant() is "--help" or "-help" or "-h")
                return new LaunchOptions { AsksForHelp = true };

            string[] nameAndValue = arguments[i].Split('=', count: 2);
            if (IsLink(arguments[i]))
                continue;
            if (nameAndValue.Length == 1 && i + 1 == arguments.Length)
                throw new FormatException($"\"{nameAndValue[0]}\" is no option, or lacks its value.");
            if (CommandLineBootstrap.IsFlag(nameAndValue[0]))
            {
                i += nameAndValue.Length == 1 ? 1 : 0;
                continue;
            }

            options = options.With(nameAndValue[0], nameAndValue.Length == 2 ? nameAndValue[1] : arguments[++i]);
        }

        return options.Server is null && Environment.GetEnvironmentVariable(ServerAddress.Variable) is [_, ..] server
            ? options with { Server = ServerAddress.Parse(server) }
            : options;
    }

    private static bool IsLink(string argument) => Uri.TryCreate(argument, UriKind.Absolute, out Uri? uri) && !uri.IsFile;

    private LaunchOptions With(string name, string value) => name.ToLowerInvariant() switch
    {
        "--data" or "-data" => this with { DataFolder = value },
        "--server" or "-server" => this with { Server = ServerAddress.Parse(value) },
        "--scene" or "-scene" => this with { Scene = value },
        "--size" or "-size" => WithSize(value),
        _ => throw new FormatException($"There is no option \"{name}\"."),
    };

    private LaunchOptions WithSize(string text)
    {
        string[] sides = text.Split('x');
        if (sides.Length != 2 || !TryReadSide(sides[0], out int width) || !TryReadSide(sides[1], out int height))
            throw new FormatException($"\"{text}\" is no size; write it like 1600x900.");
        return this with { Width = width, Height = height, HasSize = true };
    }

    private static bool TryReadSide(string text, out int side) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out side) && side is > 0 and <= 16384;
}
