namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a captain.</summary>
public sealed class CaptainExoKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "CaptainExos/";
}
