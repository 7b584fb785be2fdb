namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names an effect.</summary>
public class EffectKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Effects/";
}
