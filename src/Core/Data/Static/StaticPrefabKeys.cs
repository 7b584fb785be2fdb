using System.Globalization;
using System.Runtime.CompilerServices;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

/// <summary>The keys of all object templates, by kind.</summary>
public static partial class StaticPrefabKeys
{
    /// <summary>The first captains, by item identifier. The shop goes by <see cref="Economy.ShopItemKind"/>, which knows all.</summary>
    public static IReadOnlyDictionary<string, int> CaptainItems { get; } = NumberItems("CAPTAINEXO", CaptainExo.Count);

    /// <summary>The taunts that the online shop sells, by item identifier.</summary>
    public static IReadOnlyDictionary<string, int> HeckleItems { get; } = NumberItems("HECKLE", StaticData.NUM_OF_HECKLES);

    /// <summary>The body kits that the online shop sells, by item identifier.</summary>
    public static IReadOnlyDictionary<string, int> BodykitItems => field ??= NumberItems("BODYKIT", StaticData.Bodykits.Count);

    public static GenericKey AudioSource { get; } = new("AudioSource", "UI/Sound");

    private static Dictionary<string, int> NumberItems(string prefix, int count) =>
        Enumerable.Range(0, count).ToDictionary(index => $"{prefix}{index:000}");

    public static class Effects
    {
        public static EffectKey BuilderDrone { get; } = new("BuilderDrone");

        public static GenericKey WaterChurn { get; } = new("Churn", "Effects");
    }

    /// <summary>Every building.</summary>
    public static class Buildings
    {
        internal static readonly KeyTable<BuildingKey> Table = new();

        public static BuildingKey AirFactory { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey NavalFactory { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey DroneStation { get; } = Add(BuildingCategory.Factory, "EngineeringBay");
        public static BuildingKey DroneStation4 { get; } = Add(BuildingCategory.Factory, "EngineeringBay4");
        public static BuildingKey DroneStation6 { get; } = Add(BuildingCategory.Factory, "EngineeringBay6");
        public static BuildingKey DroneStation8 { get; } = Add(BuildingCategory.Factory, "EngineeringBay8");
        public static BuildingKey DroneFactory { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey CreditGenerator1 { get; } = Add(BuildingCategory.Factory);
        public static BuildingKey CreditGenerator2 { get; } = Add(BuildingCategory.Factory);

        public static BuildingKey ShieldGenerator { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey StealthGenerator { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey SpySatelliteLauncher { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey LocalBooster { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey ControlTower { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey GrapheneBarrier { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey RocketHacker { get; } = Add(BuildingCategory.Tactical);
        public static BuildingKey GlobalBooster { get; } = Add(BuildingCategory.Tactical);

        public static BuildingKey ShipTurret { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey AirTurret { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey Mortar { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey SamSite { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey TeslaCoil { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey Coastguard { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey FlakTurret { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey CIWS { get; } = Add(BuildingCategory.Defence);
        public static BuildingKey TeslaField { get; } = Add(BuildingCategory.Defence);

        public static BuildingKey Artillery { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey LasCannon { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey RocketLauncher { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey MLRS { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey GatlingMortar { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey IonCannon { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey MissilePod { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey Cannon { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey BlastVLS { get; } = Add(BuildingCategory.Offence);
        public static BuildingKey FirecrackerVLS { get; } = Add(BuildingCategory.Offence);

        public static BuildingKey OrbitalLaser { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey NukeLauncher { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey Ultralisk { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey KamikazeSignal { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey Broadsides { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey NovaArtillery { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey UltraCIWS { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey GlobeShield { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey Sledgehammer { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey RailCannon { get; } = Add(BuildingCategory.Ultra);
        public static BuildingKey MissileRevolver { get; } = Add(BuildingCategory.Ultra);

        public static IReadOnlyList<BuildingKey> AllKeys => Table.All;

        private static BuildingKey Add(
            BuildingCategory category, string? prefabName = null, [CallerMemberName] string name = "") =>
            Table.Add(name, new BuildingKey(category, prefabName ?? name));
    }

    /// <summary>Every ship and aircraft.</summary>
    public static class Units
    {
        internal static readonly KeyTable<UnitKey> Table = new();

        public static UnitKey Bomber { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Fighter { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Gunship { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey SteamCopter { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Broadsword { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey StratBomber { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey SpyPlane { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey MissileFighter { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Kamikazoo { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey Kamikazee { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey TestAircraft { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey LootBumblebee { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey LootChinook { get; } = Add(UnitCategory.Aircraft);
        public static UnitKey LootDragonfly { get; } = Add(UnitCategory.Aircraft);

        public static UnitKey AttackBoat { get; } = Add(UnitCategory.Naval);
        public static UnitKey AttackRIB { get; } = Add(UnitCategory.Naval);
        public static UnitKey Frigate { get; } = Add(UnitCategory.Naval);
        public static UnitKey Destroyer { get; } = Add(UnitCategory.Naval);
        public static UnitKey SiegeDestroyer { get; } = Add(UnitCategory.Naval);
        public static UnitKey Mannowar { get; } = Add(UnitCategory.Naval);
        public static UnitKey GlassCannoneer { get; } = Add(UnitCategory.Naval);
        public static UnitKey GunBoat { get; } = Add(UnitCategory.Naval);
        public static UnitKey RocketTurtle { get; } = Add(UnitCategory.Naval);
        public static UnitKey FlakTurtle { get; } = Add(UnitCategory.Naval);
        public static UnitKey TeslaTurtle { get; } = Add(UnitCategory.Naval);
        public static UnitKey TreasureShip { get; } = Add(UnitCategory.Naval);

        public static IReadOnlyList<UnitKey> AllKeys => Table.All;

        private static UnitKey Add(UnitCategory category, [CallerMemberName] string name = "") =>
            Table.Add(name, new UnitKey(category, name));
    }

    /// <summary>Every cruiser. A few levels have a version of their own of an ordinary hull.</summary>
    public static class Hulls
    {
        internal static readonly KeyTable<HullKey> Table = new();

        private static readonly Dictionary<HullKey, HullType> TypesByKey = [];

        public static HullKey Dozizired { get; } = Add(HullType.Dozizired);
        public static HullKey Eagle { get; } = Add(HullType.Eagle);
        public static HullKey Hammerhead { get; } = Add(HullType.Hammerhead);
        public static HullKey Longbow { get; } = Add(HullType.Longbow);
        public static HullKey Megalodon { get; } = Add(HullType.Megalodon);
        public static HullKey Raptor { get; } = Add(HullType.Raptor);
        public static HullKey LV032Raptor { get; } = Add(HullType.Raptor);
        public static HullKey LV035Cricket { get; } = Add(HullType.Cricket);
        public static HullKey Rockjaw { get; } = Add(HullType.Rockjaw);
        public static HullKey Trident { get; } = Add(HullType.Trident);
        public static HullKey ManOfWarBoss { get; } = Add(HullType.ManOfWarBoss);
        public static HullKey DerivozaBoss { get; } = Add(HullType.DerivozaBoss);
        public static HullKey TasDevil { get; } = Add(HullType.TasDevil);
        public static HullKey Yeti { get; } = Add(HullType.Yeti);
        public static HullKey Rickshaw { get; } = Add(HullType.Rickshaw);
        public static HullKey BlackRig { get; } = Add(HullType.BlackRig);
        public static HullKey Flea { get; } = Add(HullType.Flea);
        public static HullKey Shepherd { get; } = Add(HullType.Shepherd);
        public static HullKey Microlodon { get; } = Add(HullType.Microlodon);
        public static HullKey Pistol { get; } = Add(HullType.Pistol);
        public static HullKey Goatherd { get; } = Add(HullType.Goatherd);
        public static HullKey Megalith { get; } = Add(HullType.Megalith);
        public static HullKey FortressPrime { get; } = Add(HullType.FortressPrime);
        public static HullKey BasicRig { get; } = Add(HullType.BasicRig);
        public static HullKey Cricket { get; } = Add(HullType.Cricket);
        public static HullKey FortNova { get; } = Add(HullType.FortNova);
        public static HullKey Zumwalt { get; } = Add(HullType.Zumwalt);
        public static HullKey Yucalux { get; } = Add(HullType.Yucalux);
        public static HullKey TekGnosis { get; } = Add(HullType.TekGnosis);
        public static HullKey Salvage { get; } = Add(HullType.Salvage);
        public static HullKey Orac { get; } = Add(HullType.Orac);
        public static HullKey Middlodon { get; } = Add(HullType.Middlodon);
        public static HullKey Essex { get; } = Add(HullType.Essex);
        public static HullKey Axiom { get; } = Add(HullType.Axiom);
        public static HullKey October { get; } = Add(HullType.October);
        public static HullKey LV037October { get; } = Add(HullType.October);
        public static HullKey EvenNewerSouthWales { get; } = Add(HullType.EvenNewerSouthWales);
        public static HullKey EndlessWall { get; } = Add(HullType.EndlessWall);
        public static HullKey AlphaSpace { get; } = Add(HullType.AlphaSpace);
        public static HullKey Arkdeso { get; } = Add(HullType.Arkdeso);

        /// <summary>The last of all, so that the look-up by type finds the ordinary wall.</summary>
        public static HullKey LV033EndlessWall { get; } = Add(HullType.EndlessWall);

        public static IReadOnlyList<HullKey> AllKeys => Table.All;

        public static HullType GetHullType(HullKey hullKey)
        {
            ArgumentNullException.ThrowIfNull(hullKey);
            return TypesByKey.TryGetValue(hullKey, out HullType type)
                ? type
                : throw new ArgumentException($"Invalid HullKey: {hullKey.PrefabName}");
        }

        public static HullKey? GetFirstKeyForHullType(HullType hullType)
        {
            foreach (HullKey key in AllKeys)
            {
                if (TypesByKey[key] == hullType)
                    return key;
            }
            return null;
        }

        private static HullKey Add(HullType type, [CallerMemberName] string name = "")
        {
            HullKey key = Table.Add(name, new HullKey(name));
            TypesByKey.Add(key, type);
            return key;
        }
    }

    /// <summary>The first captains, by name. A new one needs no place here: <see cref="CaptainExos"/> has them all.</summary>
    public static class CaptainExo
    {
        internal const int Count = 41;

        internal static readonly KeyTable<CaptainExoKey> Table = CreateTable();

        public static IReadOnlyList<CaptainExoKey> AllKeys => Table.All;

        private static KeyTable<CaptainExoKey> CreateTable()
        {
            KeyTable<CaptainExoKey> table = new();
            for (int index = 0; index < Count; index++)
            {
                CaptainExoKey key = CaptainExos.GetCaptainExoKey(index);
                table.Add(key.PrefabName, key);
            }
            return table;
        }
    }

    /// <summary>The captains of the catalogue, made from their numbers.</summary>
    public static class CaptainExos
    {
        public static int CaptainExoCount => StaticData.Captains.Count;

        public static IReadOnlyList<CaptainExoKey> AllKeys =>
            [.. StaticData.Captains.Select(captain => GetCaptainExoKey(captain.Index))];

        public static CaptainExoKey GetCaptainExoKey(int index) => new($"CaptainExo{index:000}");
    }

    /// <summary>The skins of hulls, made from their numbers.</summary>
    public static class BodyKits
    {
        public static IReadOnlyList<BodykitKey> AllKeys =>
            [.. StaticData.Bodykits.Select(bodykit => GetBodykitKey(bodykit.Index))];

        public static BodykitKey GetBodykitKey(int index) => new($"Bodykit{index:000}");
    }

    /// <summary>The variants of the catalogue, made from their numbers.</summary>
    public static class Variants
    {
        private const string Prefix = "Variant";
        private const int MinNumOfDigits = 3;

        public static IReadOnlyList<VariantKey> AllKeys =>
            [.. StaticData.Variants.Where(variant => !variant.IsSpare).Select(variant => GetVariantKey(variant.Index))];

        public static VariantKey GetVariantKey(int index) => new($"{Prefix}{index:000}");

        /// <summary>Finds the place in the catalogue that a variant's key names; -1 when it names none.</summary>
        public static bool TryGetIndex(IPrefabKey? variantKey, out int index)
        {
            if (variantKey is VariantKey { PrefabName: string name }
                && name.StartsWith(Prefix, StringComparison.Ordinal)
                && name.Length >= Prefix.Length + MinNumOfDigits
                && int.TryParse(name.AsSpan(Prefix.Length), CultureInfo.InvariantCulture, out index))
            {
                return true;
            }

            index = -1;
            return false;
        }
    }
}

/// <summary>The keys of one kind, in the order in which they were added and by their names in the table.</summary>
internal sealed class KeyTable<TKey> where TKey : PrefabKey
{
    private readonly List<TKey> _keys = [];
    private readonly Dictionary<string, TKey> _keysByName = [];

    public KeyTable() => All = _keys.AsReadOnly();

    public IReadOnlyList<TKey> All { get; }

    public TKey this[string name] => _keysByName[name];

    public TKey? Find(string name) => _keysByName.GetValueOrDefault(name);

    public TKey Add(string name, TKey key)
    {
        _keysByName.Add(name, key);
        _keys.Add(key);
        return key;
    }

    /// <summary>The key at the place that an enumeration's value numbers.</summary>
    public TKey At<TEnum>(TEnum value, string parameterName) where TEnum : struct, Enum
    {
        int place = Unsafe.BitCast<TEnum, int>(value);
        if (place >= 0 && place < _keys.Count)
            return _keys[place];

        throw new ArgumentOutOfRangeException(
            parameterName,
            $"{typeof(TEnum).Name} value {value} ({place}) is out of range [0, {_keys.Count - 1}]");
    }
}
