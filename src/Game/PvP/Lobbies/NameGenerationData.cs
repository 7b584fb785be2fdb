using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.PvP.Lobbies;

/// <summary>Makes up the names of lobbies, which no player ever sees.</summary>
public sealed class NameGenerationData
{
    private readonly string[] _firstWordList = ["Happy", "Rich", "Brave", "Cool", "Calm"];
    private readonly string[] _secondWordList = ["Hero", "Elf", "Dwarf", "Ranger", "Warden"];

    public string GenerateName() =>
        $"{RandomGenerator.RandomItem(_firstWordList)} {RandomGenerator.RandomItem(_secondWordList)}{(int)GameHost.Current.Clock.Time}";
}
