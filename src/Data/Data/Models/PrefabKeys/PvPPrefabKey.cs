namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>The name by which a template of the lone battle goes between the devices of an online one.</summary>
public sealed record PvPPrefabKey(PrefabKey Original) : IPrefabKey
{
    private const string NamePrefix = "PvP";
    private const string LoneRoot = "Prefabs/BattleScene/";
    private const string PREFABS_BASE_PATH = "Prefabs/PvP/BattleScene/";

    public string PrefabName => NamePrefix + Original.PrefabName;

    public string PrefabPath => PREFABS_BASE_PATH + Original.PrefabPath[LoneRoot.Length..^Original.PrefabName.Length] + PrefabName;

    public override string ToString() => $"{GetType()} {PrefabName}";
}
