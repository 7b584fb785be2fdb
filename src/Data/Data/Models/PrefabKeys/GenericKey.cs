namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a template in any folder of the battle's templates.</summary>
public sealed class GenericKey(string prefabName, string folder) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + folder + "/";
}
