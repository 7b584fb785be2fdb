using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Balancing.Siege;

/// <summary>From one real hull to another at a battle's distance: a weapon on its slot, or the units of a factory.</summary>
internal sealed class SiegeTest(Stage stage, BuildableKey attacker, IReadOnlyList<BuildingKey> guards) : MatchUp(stage)
{
    private readonly Cruiser _besieger = stage.Place(Hulls.Trident, -Helper.CruiserOffsetInM);
    private readonly Cruiser _besieged = stage.Place(Hulls.Trident, Helper.CruiserOffsetInM);

    /// <summary>The drones that make units, if the attacker is one.</summary>
    public int NumOfDrones { get; init; } = 12;

    public float HullDamage => _besieged.MaxHealth - _besieged.Health;

    public override void Initialise(Helper baseHelper)
    {
        DetailsText.Text = $"{attacker.PrefabName} vs {string.Join(", ", guards.Select(guard => guard.PrefabName).Prepend("hull"))}";
        new Helper(baseHelper, NumOfDrones, BuildSpeedMultiplier).SetupCruisers(_besieger, _besieged);
        _besieged.Destroyed += (_, _) => OnScenarioComplete(winner: Direction.Left);
        foreach (BuildingKey guard in guards)
            Enlist(Helper.Erect(_besieged, guard));

        StartClock();
        if (attacker is UnitKey unit)
            Produce((IFactory)Helper.Erect(_besieger, FactoryOf(unit)), unit);
        else
            Helper.Erect(_besieger, (BuildingKey)attacker);
    }
}
