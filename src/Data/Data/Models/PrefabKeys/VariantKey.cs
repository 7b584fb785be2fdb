namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a variant of a building or unit.</summary>
public sealed class VariantKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Variants/";
}
