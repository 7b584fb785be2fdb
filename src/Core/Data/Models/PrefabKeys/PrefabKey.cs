using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>
/// A template's name together with its kind, which fixes the folder. Two keys are equal when their paths are, whatever
/// their classes. The saved game stores keys.
/// </summary>
public abstract class PrefabKey(string prefabName) : IPrefabKey
{
    [NonSerialized]
    private string? _prefabPath;

    public string PrefabName { get; } = prefabName;

    public string PrefabPath => _prefabPath ??= PrefabPathPrefix + PrefabName;

    /// <summary>The template's folder, with a slash at its end.</summary>
    protected virtual string PrefabPathPrefix => "Prefabs/BattleScene/";

    public sealed override bool Equals(object? obj) => obj is PrefabKey other && PrefabPath == other.PrefabPath;

    public sealed override int GetHashCode() => PrefabPath.GetHashCode();

    public override string ToString() => $"{GetType()} {PrefabName}";
}

/// <summary>Names an object template.</summary>
public interface IPrefabKey
{
    /// <summary>Where the template lies below the asset root, without a file ending.</summary>
    string PrefabPath { get; }

    /// <summary>The template's file name.</summary>
    string PrefabName { get; }
}

/// <summary>The key of something that belongs to a category.</summary>
public interface ICategorised<out TCategory> where TCategory : struct, Enum
{
    TCategory Category { get; }
}

/// <summary>Names something that drones build.</summary>
public abstract class BuildableKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildables/";
}

/// <summary>Names a building.</summary>
public sealed class BuildingKey(BuildingCategory category, string prefabName)
    : BuildableKey(prefabName), ICategorised<BuildingCategory>
{
    public BuildingCategory BuildingCategory { get; } = category;

    BuildingCategory ICategorised<BuildingCategory>.Category => BuildingCategory;

    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildings/" + CategoryFolder;

    private string CategoryFolder => BuildingCategory switch
    {
        BuildingCategory.Factory => "Factories/",
        BuildingCategory.Defence => "Defence/",
        BuildingCategory.Offence => "Offence/",
        BuildingCategory.Tactical => "Tactical/",
        BuildingCategory.Ultra => "Ultras/",
        _ => throw new ArgumentException($"{BuildingCategory} is no building category."),
    };
}

/// <summary>Names a ship or an aircraft.</summary>
public sealed class UnitKey(UnitCategory category, string prefabName)
    : BuildableKey(prefabName), ICategorised<UnitCategory>
{
    public UnitCategory UnitCategory { get; } = category;

    UnitCategory ICategorised<UnitCategory>.Category => UnitCategory;

    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Units/" + CategoryFolder;

    private string CategoryFolder => UnitCategory switch
    {
        UnitCategory.Naval => "Naval/",
        UnitCategory.Aircraft => "Aircraft/",
        _ => throw new ArgumentException($"{UnitCategory} is no unit category."),
    };
}

/// <summary>Names a cruiser.</summary>
public sealed class HullKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Hulls/";
}

/// <summary>Names a projectile.</summary>
public sealed class ProjectileKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Projectiles/";
}

/// <summary>Names an effect.</summary>
public class EffectKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Effects/";
}

/// <summary>Names an explosion.</summary>
public sealed class ExplosionKey(string prefabName) : EffectKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Explosions/";
}

/// <summary>Names the end of a ship.</summary>
public sealed class ShipDeathKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildables/Units/Naval/ShipDeaths/";
}

/// <summary>Names a piece of the interface.</summary>
public sealed class UIKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "UI/";
}

/// <summary>Names a body kit, the cosmetic skin of a hull.</summary>
public sealed class BodykitKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Bodykits/";
}

/// <summary>Names a captain.</summary>
public sealed class CaptainExoKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "CaptainExos/";
}

/// <summary>Names a taunt.</summary>
public sealed class HeckleKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Heckles/";
}

/// <summary>Names a variant of a building or unit.</summary>
public sealed class VariantKey(string prefabName) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Variants/";
}

/// <summary>Names the placing of a campaign level's background picture.</summary>
public sealed class LevelBackgroundImageStatsKey(int levelNum)
    : PrefabKey($"BackgroundStatsLevel ({levelNum}) Variant")
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Clouds/Background/";
}

/// <summary>Names the placing of a side quest's background picture.</summary>
public sealed class SideQuestBackgroundImageStatsKey(int sideQuestNum)
    : PrefabKey($"BackgroundStatsSideQuest ({sideQuestNum}) Variant")
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Clouds/Background/";
}

/// <summary>Names what the captains say to each other before a battle.</summary>
public sealed class LevelTrashTalkKey(int levelNum, bool isSideQuest)
    : PrefabKey($"{(isSideQuest ? "SideQuestTrashTalkData" : "TrashTalkData")} ({levelNum}) Variant")
{
    protected override string PrefabPathPrefix => "Prefabs/ScreensScene/TrashScreen/";
}

/// <summary>Names a template in any folder of the battle's templates.</summary>
public sealed class GenericKey(string prefabName, string folder) : PrefabKey(prefabName)
{
    protected override string PrefabPathPrefix => base.PrefabPathPrefix + folder + "/";
}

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
