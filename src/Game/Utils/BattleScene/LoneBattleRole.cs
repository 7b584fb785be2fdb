using Ironwake.Buildables;

namespace Ironwake.Utils.BattleScene;

/// <summary>The role in a battle against the computer: this device decides everything.</summary>
public sealed class LoneBattleRole : IBattleRole
{
    public static readonly LoneBattleRole Instance = new();

    private LoneBattleRole() { }

    public bool IsSimulating => true;

    public Faction OwnFaction => Faction.Blues;
}
