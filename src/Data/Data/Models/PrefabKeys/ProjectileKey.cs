namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a projectile.</summary>
public sealed class ProjectileKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Projectiles/";
}
