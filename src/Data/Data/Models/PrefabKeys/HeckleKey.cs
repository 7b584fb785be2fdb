namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a taunt.</summary>
public sealed class HeckleKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Heckles/";
}
