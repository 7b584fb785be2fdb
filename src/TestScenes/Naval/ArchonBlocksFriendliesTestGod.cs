using Ironwake.Buildables.Units.Ships;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>A quick boat comes up behind a slow Archon of its own side.</summary>
internal sealed class ArchonBlocksFriendliesTestGod : TestGodBase
{
    public required ArchonBattleshipController Archon { get; init; }
    public required AttackBoatController AttackBoat { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Archon, Left);
        Begin(AttackBoat, Left);
    }
}
