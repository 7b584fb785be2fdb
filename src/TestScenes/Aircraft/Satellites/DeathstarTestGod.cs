using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

/// <summary>Two deathstars, each on its way to the other side's building.</summary>
internal sealed class DeathstarTestGod : TestGodBase
{
    public required IBuilding LeftTarget { get; init; }

    public required IBuilding RightTarget { get; init; }

    public required DeathstarController LeftDeathstar { get; init; }

    public required DeathstarController RightDeathstar { get; init; }

    protected override void Setup(Helper helper)
    {
        SetupPair(LeftTarget, RightDeathstar, Faction.Blues);
        SetupPair(RightTarget, LeftDeathstar, Faction.Reds);
    }

    private void SetupPair(IBuilding target, DeathstarController deathstar, Faction targetFaction)
    {
        Helper.InitialiseBuilding(target, targetFaction);
        Begin(deathstar, Helper.Between(deathstar.Position, target.Position, Utils.Helper.GetOppositeFaction(targetFaction)));
    }
}
