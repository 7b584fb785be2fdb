using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Ironwake.Tests;

public sealed partial class LayerTests
{
    private static readonly string[] Fighting = ["Buildables", "Cruisers", "Effects", "Movement", "Projectiles", "Targets"];

    [Fact]
    public void TheFightingKnowsNeitherScreensNorTheOnlineBattle()
    {
        string game = Path.GetFullPath("../../../src/Game", FindThisFile());
        IEnumerable<string> imports =
            from folder in Fighting
            from file in Directory.EnumerateFiles(Path.Combine(game, folder), "*.cs", SearchOption.AllDirectories)
            from line in File.ReadLines(file)
            where Forbidden().IsMatch(line)
            select $"{Path.GetRelativePath(game, file)}: {line}";

        Assert.Empty(imports);
    }

    private static string FindThisFile([CallerFilePath] string path = "") => path;

    [GeneratedRegex(@"^using .*\bIronwake\.(PvP|Scenes|PostBattleScreen|UI\.BattleScene|UI\.ScreensScene)\b")]
    private static partial Regex Forbidden();
}
