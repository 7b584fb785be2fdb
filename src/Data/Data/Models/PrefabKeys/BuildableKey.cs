namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names something that drones build.</summary>
public abstract class BuildableKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildables/";
}
