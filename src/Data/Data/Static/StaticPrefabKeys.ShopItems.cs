using System.Globalization;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticPrefabKeys
{
    /// <summary>The captains that scene layouts may name. <see cref="CaptainExos"/> has them all.</summary>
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
