using Ironwake.Buildables.Variants;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Localisation;

namespace Ironwake.Data;

/// <summary>
/// Looks things up in the <see cref="DisplayCatalog"/>. Until that is loaded every answer is nothing. Paths must match
/// exactly; names of templates may differ in case.
/// </summary>
public static class DisplayCatalogProvider
{
    /// <summary>The address under which the content registers the catalogue.</summary>
    public const string Address = "DisplayCatalog";

    private static Indexes _indexes = new(new DisplayCatalog());

    public static bool IsLoaded { get; private set; }

    /// <summary>Loads the catalogue unless that has been done. Without one, the next call tries again.</summary>
    public static void EnsureLoaded()
    {
        if (!IsLoaded && GameHost.Current.Assets.TryLoad(Address, out DisplayCatalog? catalog))
            Init(catalog);
    }

    public static void Init(DisplayCatalog catalog)
    {
        _indexes = new Indexes(catalog);
        IsLoaded = true;
        Log.Information(
            $"[DisplayCatalog] Loaded: {_indexes.Buildings.Count} buildings, {_indexes.Units.Count} units, "
            + $"{_indexes.Hulls.Count} hulls, {_indexes.Bodykits.Count} bodykits, {_indexes.Captains.Count} captains, "
            + $"{_indexes.Variants.Count} variants, {_indexes.UISprites.Count} uiSprites");
    }

    /// <summary>Forgets the catalogue, because a new host has content of its own.</summary>
    public static void Reset()
    {
        _indexes = new Indexes(new DisplayCatalog());
        IsLoaded = false;
    }

    /// <summary>What follows the last slash, or the whole path if nothing does.</summary>
    public static string? GetPrefabNameFromPath(string? prefabPath)
    {
        if (string.IsNullOrEmpty(prefabPath))
            return null;
        return prefabPath.EndsWith('/') ? prefabPath : prefabPath[(prefabPath.LastIndexOf('/') + 1)..];
    }

    public static BuildableDisplayEntry? GetBuilding(string? prefabPath) => _indexes.Buildings.AtPath(prefabPath);

    public static BuildableDisplayEntry? GetUnit(string? prefabPath) => _indexes.Units.AtPath(prefabPath);

    public static HullDisplayEntry? GetHull(string? prefabPath) => _indexes.Hulls.AtPath(prefabPath);

    public static BuildableDisplayEntry? GetBuildingByPrefabName(string? prefabName) => _indexes.Buildings.Named(prefabName);

    public static BuildableDisplayEntry? GetUnitByPrefabName(string? prefabName) => _indexes.Units.Named(prefabName);

    public static HullDisplayEntry? GetHullByPrefabName(string? prefabName) => _indexes.Hulls.Named(prefabName);

    /// <summary>Loads the catalogue if need be. A key whose category has changed is still found by its name.</summary>
    public static BuildableDisplayEntry? GetBuildingEntry(BuildingKey? key) => GetEntry(key, static () => _indexes.Buildings);

    /// <inheritdoc cref="GetBuildingEntry"/>
    public static BuildableDisplayEntry? GetUnitEntry(UnitKey? key) => GetEntry(key, static () => _indexes.Units);

    public static BodykitDisplayEntry? GetBodykit(int index) => _indexes.Bodykits.GetValueOrDefault(index);

    public static CaptainDisplayEntry? GetCaptain(int index) => _indexes.Captains.GetValueOrDefault(index);

    public static VariantDisplayEntry? GetVariant(int index) => _indexes.Variants.GetValueOrDefault(index);

    public static Sprite? GetUISprite(string? key) => _indexes.UISprites.GetValueOrDefault(key ?? "")?.Sprite;

    public static StatVariant? GetVariantStats(int index) => GetVariant(index)?.Stats;

    public static bool TryGetVariantParent(int index, out ParentBuildable parent)
    {
        VariantDisplayEntry? entry = GetVariant(index);
        parent = entry?.Parent ?? default;
        return entry is not null;
    }

    private static BuildableDisplayEntry? GetEntry(IPrefabKey? key, Func<TemplateIndex<BuildableDisplayEntry>> findIndex)
    {
        if (key is null)
            return null;

        EnsureLoaded();
        TemplateIndex<BuildableDisplayEntry> index = findIndex();
        return index.AtPath(key.PrefabPath) ?? index.Named(key.PrefabName);
    }

    /// <summary>A later entry takes the place of an earlier one with the same key.</summary>
    private static Dictionary<TKey, TEntry> Index<TKey, TEntry>(
        IEnumerable<TEntry> entries, Func<TEntry, TKey> keyOf, IEqualityComparer<TKey>? comparer = null) where TKey : notnull
    {
        Dictionary<TKey, TEntry> index = new(comparer);
        foreach (TEntry entry in entries)
            index[keyOf(entry)] = entry;
        return index;
    }

    private sealed class Indexes(DisplayCatalog catalog)
    {
        public TemplateIndex<BuildableDisplayEntry> Buildings { get; } =
            new(catalog.Buildings, entry => entry.PrefabPath, entry => entry.PrefabName);

        public TemplateIndex<BuildableDisplayEntry> Units { get; } =
            new(catalog.Units, entry => entry.PrefabPath, entry => entry.PrefabName);

        public TemplateIndex<HullDisplayEntry> Hulls { get; } =
            new(catalog.Hulls, entry => entry.PrefabPath, entry => GetPrefabNameFromPath(entry.PrefabPath) ?? "");

        public Dictionary<int, BodykitDisplayEntry> Bodykits { get; } = Index(catalog.Bodykits, entry => entry.Index);

        public Dictionary<int, CaptainDisplayEntry> Captains { get; } = Index(catalog.Captains, entry => entry.Index);

        public Dictionary<int, VariantDisplayEntry> Variants { get; } = Index(catalog.Variants, entry => entry.Index);

        public Dictionary<string, UISprite> UISprites { get; } = Index(catalog.UISprites, entry => entry.Key);
    }

    private sealed class TemplateIndex<TEntry>(
        IReadOnlyList<TEntry> entries, Func<TEntry, string> pathOf, Func<TEntry, string> nameOf) where TEntry : class
    {
        private readonly Dictionary<string, TEntry> _byPath = Index(entries, pathOf);
        private readonly Dictionary<string, TEntry> _byName = Index(entries, nameOf, StringComparer.OrdinalIgnoreCase);

        public int Count => _byPath.Count;

        public TEntry? AtPath(string? path) => string.IsNullOrEmpty(path) ? null : _byPath.GetValueOrDefault(path);

        public TEntry? Named(string? name) => string.IsNullOrEmpty(name) ? null : _byName.GetValueOrDefault(name);
    }

    // What the player reads as the name of a building, unit or hull. Something without a name has the empty one.

    public static string GetBuildingLocalizedName(BuildingKey? key) =>
        GetBuildingLocalizedName(GetBuilding(key?.PrefabPath), key?.PrefabName);

    public static string GetBuildingLocalizedName(BuildableDisplayEntry? entry, string? prefabName, string? nameKeyFallback = null) =>
        Localise("Buildables/Buildings/", entry?.NameKey ?? nameKeyFallback, GetBuildingByPrefabName(prefabName)?.NameKey);

    public static string GetBuildingLocalizedNameByPrefabName(string? prefabName, string? nameKeyFallback = null) =>
        GetBuildingLocalizedName(GetBuildingByPrefabName(prefabName), prefabName, nameKeyFallback);

    public static string GetUnitLocalizedName(UnitKey? key) =>
        GetUnitLocalizedName(GetUnit(key?.PrefabPath), key?.PrefabName);

    public static string GetUnitLocalizedName(BuildableDisplayEntry? entry, string? prefabName, string? nameKeyFallback = null) =>
        Localise("Buildables/Units/", entry?.NameKey ?? nameKeyFallback, GetUnitByPrefabName(prefabName)?.NameKey);

    public static string GetUnitLocalizedNameByPrefabName(string? prefabName, string? nameKeyFallback = null) =>
        GetUnitLocalizedName(GetUnitByPrefabName(prefabName), prefabName, nameKeyFallback);

    public static string GetHullLocalizedName(HullKey? key) => GetHullLocalizedName(GetHull(key?.PrefabPath), key?.PrefabName);

    public static string GetHullLocalizedName(HullDisplayEntry? entry, string? prefabName) =>
        Localise("Cruisers/", entry?.NameKey, GetHullByPrefabName(prefabName)?.NameKey);

    public static string GetHullLocalizedNameByPrefabName(string? prefabName) =>
        GetHullLocalizedName(GetHullByPrefabName(prefabName), prefabName);

    private static string Localise(string root, string? nameKey, string? nameKeyOfNamesake)
    {
        string? key = string.IsNullOrEmpty(nameKey) ? nameKeyOfNamesake : nameKey;
        return string.IsNullOrEmpty(key) ? "" : LocTableCache.CommonTable.GetString($"{root}{key}Name");
    }
}
