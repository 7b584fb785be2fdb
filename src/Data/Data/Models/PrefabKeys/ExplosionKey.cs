namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names an explosion.</summary>
public sealed class ExplosionKey(string prefabName) : EffectKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Explosions/";
}
