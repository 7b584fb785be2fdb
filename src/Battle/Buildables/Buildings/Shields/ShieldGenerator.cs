namespace Ironwake.Buildables.Buildings.Shields;

/// <summary>Holds a round shield over its neighbours.</summary>
public class ShieldGenerator(BuildingSettings settings) : ShieldBuilding<ShieldController>(settings)
{
    protected override void InitialiseShield() => Shield.Initialise(Faction);
}
