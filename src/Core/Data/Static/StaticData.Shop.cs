using System.Globalization;
using System.Text.Json.Serialization;
using Ironwake.Buildables.Variants;
using Ironwake.Content;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    private const string CaptainKeyPrefix = "CaptainExo";

    /// <summary>All captains by their numbers.</summary>
    public static IReadOnlyList<CaptainData> Captains { get => Built(field); private set; }

    /// <summary>All taunts by their numbers.</summary>
    public static IReadOnlyList<HeckleData> Heckles { get => Built(field); private set; }

    /// <summary>All skins of hulls by their numbers.</summary>
    public static IReadOnlyList<BodykitData> Bodykits { get => Built(field); private set; }

    /// <summary>The variants of buildings and units by their numbers, which saved games hold.</summary>
    public static IReadOnlyList<VariantData> Variants { get => Built(field); private set; }

    /// <summary>What each kind of variant changes.</summary>
    public static IReadOnlyDictionary<string, VariantTypeTemplate> VariantTemplates { get => Built(field); private set; }

    /// <summary>The buildings and units for which a kind of variant changes something else.</summary>
    public static IReadOnlyDictionary<(string Type, string BuildableName), VariantTypeTemplate> VariantOverrides
    {
        get => Built(field);
        private set;
    }

    /// <summary>What replaces some of the templates when a variant's values in battle are worked out.</summary>
    public static IReadOnlyDictionary<(string Type, string BuildableName), VariantTypeTemplate> VariantsInBattle
    {
        get => Built(field);
        private set;
    }

    private static ShopTable Shop { get => Built(field); set; }

    public static string GetCaptainSpriteFilename(int captainId) =>
        captainId >= 0 && captainId < Shop.Captains.Count
            ? $"Exoskeleton{captainId:00}{Shop.Captains[captainId].Picture}.png"
            : throw new ArgumentException($"Invalid captain ID: {captainId}. Valid range is 0-{Shop.Captains.Count - 1}.");

    /// <summary>The number in a captain's key; 0, the player's first captain, if there is none that counts.</summary>
    public static int GetCaptainIdFromExoKey(IPrefabKey? captainKey)
    {
        string name = captainKey?.PrefabName ?? "";
        return name.StartsWith(CaptainKeyPrefix, StringComparison.OrdinalIgnoreCase)
            && int.TryParse(name.AsSpan(CaptainKeyPrefix.Length), CultureInfo.InvariantCulture, out int id)
            && id >= 0
            && id < Shop.Captains.Count
                ? id
                : 0;
    }

    public static bool HasVariantTemplate(string variantType) => VariantTemplates.ContainsKey(variantType);

    /// <param name="buildableName">The template name of the building or unit, if the answer is for one.</param>
    public static VariantTypeTemplate GetVariantTemplate(string variantType, string? buildableName = null)
    {
        if (buildableName is not null
            && VariantOverrides.TryGetValue((variantType, buildableName), out VariantTypeTemplate? exception))
        {
            return exception;
        }

        return VariantTemplates.TryGetValue(variantType, out VariantTypeTemplate? template)
            ? template
            : throw new ArgumentException(
                $"Unknown variant type: '{variantType}'. Add it to StaticData.VariantTemplates first.");
    }

    private static void BuildShop()
    {
        Shop = ContentRows.Read<ShopTable>(Catalogue, "Shop");
        Captains = [.. Shop.Captains.Select((row, index) => new CaptainData(row.Cost, index))];
        Bodykits = [.. Shop.Bodykits.Select((row, index) => new BodykitData(row.Cost, index, row.Hull))];
        Heckles = [.. Enumerable.Range(0, NUM_OF_HECKLES).Select(index => new HeckleData(Shop.HeckleCost, index))];
    }

    private static void BuildVariants()
    {
        VariantTable table = ContentRows.Read<VariantTable>(Catalogue, "Variants");
        VariantTemplates = table.Kinds;
        VariantOverrides = FindByBuildable(table.Exceptions);
        VariantsInBattle = FindByBuildable(table.InBattle);
        Variants =
        [
            .. table.Variants.Select(row =>
                new VariantData(row.Index, row.Kind, row.Parent) { VariantCredits = Shop.VariantCosts.GetValueOrDefault(row.Kind) }),
        ];

        static Dictionary<(string, string), VariantTypeTemplate> FindByBuildable(IEnumerable<VariantExceptionRow> exceptions) =>
            (from exception in exceptions
             from parent in exception.Parents
             select (Key: (exception.Kind, parent.ToString()), exception.Changes)).ToDictionary(pair => pair.Key, pair => pair.Changes);
    }

    /// <param name="HeckleCost">The price of every taunt.</param>
    /// <param name="VariantCosts">By the kind of variant.</param>
    private sealed record ShopTable(
        IReadOnlyList<CaptainRow> Captains,
        IReadOnlyList<BodykitRow> Bodykits,
        int HeckleCost,
        IReadOnlyDictionary<string, int> VariantCosts);

    /// <param name="Picture">The name in the captain's picture file.</param>
    private sealed record CaptainRow(string Picture, int Cost);

    private sealed record BodykitRow(HullType Hull, int Cost);

    private sealed record VariantTable(
        IReadOnlyDictionary<string, VariantTypeTemplate> Kinds,
        IReadOnlyList<VariantExceptionRow> Exceptions,
        IReadOnlyList<VariantExceptionRow> InBattle,
        IReadOnlyList<VariantRow> Variants) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized()
        {
            foreach ((int index, VariantRow row) in Variants.Index())
            {
                RowFaults.Require(row.Index == index, $"variants[{index}].index", $"must be {index}");
                RowFaults.Require(
                    row.Kind == VariantTypes.Spare || Kinds.ContainsKey(row.Kind) && Shop.VariantCosts.ContainsKey(row.Kind),
                    $"variants[{index}].kind", "must be one of \"kinds\" and have a price in Shop.json");
            }
        }
    }

    private sealed record VariantExceptionRow(string Kind, IReadOnlyList<ParentBuildable> Parents, VariantTypeTemplate Changes);

    private sealed record VariantRow(int Index, string Kind, ParentBuildable? Parent = null);
}
