using System.Globalization;
using Ironwake.Content.Layouts;

namespace Ironwake.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record LaunchOptions
{
    public const string Usage =
        """
        Ironwake [--data DIR] [--scene NAME] [--size WxH]
          --data DIR    keep saved games and settings in this folder
          --scene NAME  start with this scene
          --size WxH    the window's size in pixels
        """;

    /// <summary>The folder for what lasts; the usual one if left out.</summary>
    public string? DataFolder { get; init; }

    public string Scene { get; init; } = GameScenes.First;

    public int Width { get; init; } = 1600;

    public int Height { get; init; } = 900;

    /// <summary>Reads the arguments; throws a <see cref="FormatException"/> that says what is wrong with them.</summary>
    public static LaunchOptions Read(ReadOnlySpan<string> arguments)
    {
        LaunchOptions options = new();
        for (int i = 0; i < arguments.Length; i += 2)
        {
            string name = arguments[i];
            if (i + 1 == arguments.Length)
                throw new FormatException($"\"{name}\" needs a value.");
            options = options.With(name, arguments[i + 1]);
        }

        return options;
    }

    private LaunchOptions With(string name, string value) => name switch
    {
        "--data" => this with { DataFolder = value },
        "--scene" => this with { Scene = value },
        "--size" => WithSize(value),
        _ => throw new FormatException($"There is no option \"{name}\"."),
    };

    private LaunchOptions WithSize(string text)
    {
        string[] sides = text.Split('x');
        if (sides.Length != 2 || !TryReadSide(sides[0], out int width) || !TryReadSide(sides[1], out int height))
            throw new FormatException($"\"{text}\" is no size; write it like 1600x900.");
        return this with { Width = width, Height = height };
    }

    private static bool TryReadSide(string text, out int side) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out side) && side is > 0 and <= 16384;
}
