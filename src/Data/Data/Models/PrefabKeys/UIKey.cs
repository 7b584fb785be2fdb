namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a piece of the interface.</summary>
public sealed class UIKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "UI/";
}
