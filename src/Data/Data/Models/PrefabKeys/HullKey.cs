namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a cruiser.</summary>
public sealed class HullKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Hulls/";
}
