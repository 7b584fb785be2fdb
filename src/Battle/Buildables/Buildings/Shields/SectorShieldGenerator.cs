namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>Holds a shield to one side.</summary>
public sealed class SectorShieldGenerator(BuildingSettings settings) : ShieldBuilding<SectorShieldController>(settings)
{
    protected override void InitialiseShield() => Shield.Initialise(Faction, TargetType.Buildings);
}
