namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names the end of a ship.</summary>
public sealed class ShipDeathKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildables/Units/Naval/ShipDeaths/";
}
