namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a body kit, the cosmetic skin of a hull.</summary>
public sealed class BodykitKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Bodykits/";
}
