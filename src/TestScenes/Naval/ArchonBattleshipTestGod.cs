using Ironwake.Buildables.Units.Ships;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>Archons unfold and sail at each other: reds from the left, blues from the right.</summary>
internal sealed class ArchonBattleshipTestGod : TestGodBase
{
    protected override void Setup(Helper helper)
    {
        foreach (ArchonBattleshipController battleship in All<ArchonBattleshipController>())
        {
            (Faction faction, Direction direction) = battleship.Position.X > 0
                ? (Faction.Blues, Direction.Left)
                : (Faction.Reds, Direction.Right);
            Begin(battleship, new BuildableInitialisationArgs(helper, faction, parentCruiserDirection: direction, showDroneFeedback: true));
        }
    }
}
