using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Tests.Data;

public sealed class PrefabKeyTests
{
    public static TheoryData<PrefabKey, string> Paths => new()
    {
        { StaticPrefabKeys.Buildings.NukeLauncher, "Prefabs/BattleScene/Buildables/Buildings/Ultras/NukeLauncher" },
        { StaticPrefabKeys.Buildings.DroneStation8, "Prefabs/BattleScene/Buildables/Buildings/Factories/EngineeringBay8" },
        { StaticPrefabKeys.Units.Bomber, "Prefabs/BattleScene/Buildables/Units/Aircraft/Bomber" },
        { StaticPrefabKeys.Hulls.Trident, "Prefabs/BattleScene/Hulls/Trident" },
        { StaticPrefabKeys.CaptainExos.GetCaptainExoKey(7), "Prefabs/BattleScene/CaptainExos/CaptainExo007" },
        { StaticPrefabKeys.Explosions.Explosion75, "Prefabs/BattleScene/Effects/Explosions/Explosion0.75" },
        { StaticPrefabKeys.ShipDeaths.Archon, "Prefabs/BattleScene/Buildables/Units/Naval/ShipDeaths/ShipDeathMannOWar" },
        { StaticPrefabKeys.Effects.WaterChurn, "Prefabs/BattleScene/Effects/Churn" },
        { new LevelBackgroundImageStatsKey(12), "Prefabs/BattleScene/Clouds/Background/BackgroundStatsLevel (12) Variant" },
        { new SideQuestBackgroundImageStatsKey(2), "Prefabs/BattleScene/Clouds/Background/BackgroundStatsSideQuest (2) Variant" },
        { new HeckleKey("Heckle007"), "Prefabs/BattleScene/Heckles/Heckle007" },
        { new UIKey("AudioSource"), "Prefabs/BattleScene/UI/AudioSource" },
        { new LevelTrashTalkKey(3, isSideQuest: true), "Prefabs/ScreensScene/TrashScreen/SideQuestTrashTalkData (3) Variant" },
    };

    [Theory]
    [MemberData(nameof(Paths))]
    public void AKeyKnowsItsTemplatesPlace(PrefabKey key, string path) => Assert.Equal(path, key.PrefabPath);

    [Fact]
    public void KeysWithTheSamePathAreOneKey()
    {
        HullKey key = new("Trident");

        Assert.Contains(key, new HashSet<PrefabKey> { new GenericKey("Trident", "Hulls") });
        Assert.NotEqual<PrefabKey>(key, new CaptainExoKey("Trident"));
        Assert.NotEqual(key, new HullKey("trident"));
    }

    [Fact]
    public void EveryNameInALayoutHasItsKey()
    {
        foreach (PrefabKeyName name in Enum.GetValues<PrefabKeyName>().Where(name => name != PrefabKeyName.None))
            Assert.NotNull(StaticPrefabKeyHelper.GetPrefabKey<PrefabKey>(name));

        Assert.Same(
            StaticPrefabKeys.Buildings.DroneStation8,
            StaticPrefabKeyHelper.GetPrefabKey<BuildingKey>(PrefabKeyName.Building_DroneStation8));
        Assert.Throws<ArgumentException>(() => StaticPrefabKeyHelper.GetPrefabKey<HullKey>(PrefabKeyName.None));
        Assert.Throws<InvalidCastException>(() => StaticPrefabKeyHelper.GetPrefabKey<HullKey>(PrefabKeyName.Unit_Bomber));
    }

    [Fact]
    public void EnumerationsNumberTheirKeys()
    {
        Assert.Equal(Enum.GetValues<ExplosionType>().Length, StaticPrefabKeys.Explosions.AllKeys.Count);
        Assert.Equal(Enum.GetValues<ShipDeathType>().Length, StaticPrefabKeys.ShipDeaths.AllKeys.Count);
        Assert.Equal(
            Enum.GetNames<ProjectileType>(), StaticPrefabKeys.Projectiles.AllKeys.Select(key => key.PrefabName));
        Assert.Equal("ExplosionSAM", StaticPrefabKeys.Explosions.GetKey(ExplosionType.FlakExplosion).PrefabName);

        var error = Assert.Throws<ArgumentOutOfRangeException>(() => StaticPrefabKeys.Explosions.GetKey((ExplosionType)17));
        Assert.StartsWith("ExplosionType value 17 (17) is out of range [0, 16]", error.Message);
    }

    [Theory]
    [InlineData(ProjectileType.ShellSmall, ProjectileControllerType.ProjectileController)]
    [InlineData(ProjectileType.MissileFirecracker, ProjectileControllerType.RocketController)]
    [InlineData(ProjectileType.RailSlug, ProjectileControllerType.MissileController)]
    [InlineData(ProjectileType.MissileSmart, ProjectileControllerType.SmartMissileController)]
    public void AProjectileHasItsWayToFly(ProjectileType type, ProjectileControllerType controllerType) =>
        Assert.Equal(controllerType, StaticPrefabKeys.Projectiles.GetProjectileControllerType(type));

    [Fact]
    public void HullsAndHullTypesFindEachOther()
    {
        Assert.Equal(41, StaticPrefabKeys.Hulls.AllKeys.Count);
        Assert.Equal(HullType.Cricket, StaticPrefabKeys.Hulls.GetHullType(new HullKey("LV035Cricket")));
        Assert.Same(StaticPrefabKeys.Hulls.LV035Cricket, StaticPrefabKeys.Hulls.GetFirstKeyForHullType(HullType.Cricket));
        Assert.Same(StaticPrefabKeys.Hulls.EndlessWall, StaticPrefabKeys.Hulls.GetFirstKeyForHullType(HullType.EndlessWall));
        Assert.Null(StaticPrefabKeys.Hulls.GetFirstKeyForHullType(HullType.LV037October));
        Assert.Throws<ArgumentException>(() => StaticPrefabKeys.Hulls.GetHullType(new HullKey("Raft")));
    }

    [Theory]
    [InlineData("Variant042", true, 42)]
    [InlineData("Variant42", false, -1)]
    [InlineData("VariantABC", false, -1)]
    public void AVariantsKeyNamesItsPlace(string name, bool isPlace, int expectedIndex)
    {
        Assert.Equal(isPlace, StaticPrefabKeys.Variants.TryGetIndex(new VariantKey(name), out int index));
        Assert.Equal(expectedIndex, index);
    }

    [Fact]
    public void BuildingsAreFoundByEveryName()
    {
        BuildingNameToKey keys = new(
            StaticPrefabKeys.Buildings.AllKeys,
            key => key.Equals(StaticPrefabKeys.Buildings.Mortar) ? new TemplateNames("MortarObject", "Artillery") : null);

        Assert.Same(StaticPrefabKeys.Buildings.Mortar, keys.GetKey("MortarObject"));
        Assert.Same(StaticPrefabKeys.Buildings.Mortar, keys.GetKey("MortarBuliding"));
        Assert.Same(StaticPrefabKeys.Buildings.Coastguard, keys.GetKey("CoastGuard"));
        Assert.Same(StaticPrefabKeys.Buildings.DroneStation, keys.GetKey("EngineeringBay2Building"));
        Assert.Null(keys.GetKey("Building"));
    }

    [Fact]
    public void ANameStaysWithTheFirstKeyThatTookIt()
    {
        HullNameToKey keys = new(
            [StaticPrefabKeys.Hulls.Trident, StaticPrefabKeys.Hulls.Raptor, StaticPrefabKeys.Hulls.Eagle],
            key => key.PrefabName == "Eagle" ? null : new TemplateNames(key.PrefabName + "Object", "Old Faithful"));

        Assert.Same(StaticPrefabKeys.Hulls.Trident, keys.GetKey("Old Faithful"));
        Assert.Same(StaticPrefabKeys.Hulls.Eagle, keys.GetKey("Eagle"));
        Assert.Null(keys.GetKey("Raptor"));
        Assert.Same(StaticPrefabKeys.Hulls.Raptor, keys.GetKeyFromHullType("Raptor"));
    }
}
