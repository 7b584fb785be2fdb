/*
 * Holds one key for each cruiser hull and links it to its HullType, in both directions. Add
 * records every key twice, in Table for the ordered list and in TypesByKey for its type.
 * GetHullType goes from key to type through the dictionary, while GetFirstKeyForHullType walks the
 * list to go from type to key. Several keys may share one type, so the way back depends on the
 * order in which the properties are declared.
 */
using System.Runtime.CompilerServices;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>Every cruiser. A few levels have a version of their own of an ordinary hull.</summary>
    public static class Hulls
    {
        /// <summary>
        /// This and TypesByKey must stay above the hull properties, since Add writes to both while
        /// those are being initialized.
        /// </summary>
        internal static readonly KeyTable<HullKey> Table = new();

        /// <summary>
        /// Has an entry for each key in Table, which lets GetFirstKeyForHullType use the indexer
        /// without checking for a missing key.
        /// </summary>
        private static readonly Dictionary<HullKey, HullType> TypesByKey = [];

        public static HullKey Dozizired { get; } = Add(HullType.Dozizired);
        public static HullKey Eagle { get; } = Add(HullType.Eagle);
        public static HullKey Hammerhead { get; } = Add(HullType.Hammerhead);
        public static HullKey Longbow { get; } = Add(HullType.Longbow);
        public static HullKey Megalodon { get; } = Add(HullType.Megalodon);
        public static HullKey Raptor { get; } = Add(HullType.Raptor);
        /// <summary>
        /// Shares HullType.Raptor with the property above. GetHullType gives Raptor for both keys,
        /// but the look-up by type stops at the earlier one and never returns this one.
        /// </summary>
        public static HullKey LV032Raptor { get; } = Add(HullType.Raptor);
        /// <summary>
        /// Comes before Cricket in the list, so a look-up by HullType.Cricket gives this key.
        /// </summary>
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
        /// <summary>
        /// Kept after October, so that HullType.October leads to the key October.
        /// </summary>
        public static HullKey LV037October { get; } = Add(HullType.October);
        public static HullKey EvenNewerSouthWales { get; } = Add(HullType.EvenNewerSouthWales);
        public static HullKey EndlessWall { get; } = Add(HullType.EndlessWall);
        public static HullKey AlphaSpace { get; } = Add(HullType.AlphaSpace);
        public static HullKey Arkdeso { get; } = Add(HullType.Arkdeso);

        /// <summary>The last of all, so that the look-up by type finds the ordinary wall.</summary>
        public static HullKey LV033EndlessWall { get; } = Add(HullType.EndlessWall);

        public static IReadOnlyList<HullKey> AllKeys => Table.All;

        /// <summary>
        /// Throws ArgumentNullException for null and ArgumentException for a key that was not
        /// registered here, so a caller never gets a default type by mistake.
        /// </summary>
        public static HullType GetHullType(HullKey hullKey)
        {
            ArgumentNullException.ThrowIfNull(hullKey);
            return TypesByKey.TryGetValue(hullKey, out HullType type)
                ? type
                : throw new ArgumentException($"Invalid HullKey: {hullKey.PrefabName}");
        }

        /// <summary>
        /// Scans the keys in list order and returns at the first match; for HullType.EndlessWall
        /// that is EndlessWall, not LV033EndlessWall. The result is null when no key has the type,
        /// so callers must check for it.
        /// </summary>
        public static HullKey? GetFirstKeyForHullType(HullType hullType)
        {
            foreach (HullKey key in AllKeys)
            {
                if (TypesByKey[key] == hullType)
                    return key;
            }
            return null;
        }

        /// <summary>
        /// The property's name serves as both table name and prefab name, with no way to pass
        /// another, so renaming a hull property changes the prefab it refers to. Dictionary.Add
        /// throws on an equal key, and as this runs in a static initializer, that would make the
        /// whole class unusable.
        /// </summary>
        private static HullKey Add(HullType type, [CallerMemberName] string name = "")
        {
            HullKey key = Table.Add(name, new HullKey(name));
            TypesByKey.Add(key, type);
            return key;
        }
    }
}
