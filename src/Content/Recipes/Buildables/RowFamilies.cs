using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>The rows of one folder, in which each row's "kind" says which record it is and which recipe builds it.</summary>
public sealed class RowFamilies<TRow>(string folder) where TRow : BuildableRow
{
    private readonly Dictionary<string, (Type Row, Func<string, TRow, SceneObject> Recipe)> _families = [];

    /// <summary>The names of all templates that have a row.</summary>
    public IEnumerable<string> Names => ContentRows.NamesIn(folder);

    /// <summary>Fails with the file and the field of whatever is wrong.</summary>
    public TRow Read(string name) => ContentRows.ReadByKind<TRow>(
        folder, name, kind => _families.TryGetValue(kind, out var family) ? family.Row : null);

    /// <summary>Builds a template's tree.</summary>
    public SceneObject Build(string name, TRow row) => _families[row.Kind].Recipe(name, row);

    /// <param name="recipe">Takes the template's name and its row, and gives the wrapper.</param>
    internal RowFamilies<TRow> Add<TFamilyRow>(string kind, Func<string, TFamilyRow, SceneObject> recipe) where TFamilyRow : TRow
    {
        _families.Add(kind, (typeof(TFamilyRow), (name, row) => recipe(name, (TFamilyRow)row)));
        return this;
    }

    internal void Register(AssetCatalogue assets, IReadOnlyList<IPrefabKey> keys)
    {
        foreach (string name in Names)
        {
            Lazy<TRow> row = new(() => Read(name));
            string address = keys.FirstOrDefault(key => key.PrefabName == name) is { } key
                ? PrefabFetcher.GetAddress(key)
                : AddressWithoutKey(name);
            assets.RegisterTemplate(address, () => Build(name, row.Value));
        }
    }

    /// <summary>Where a template is found that no key names, because only another template asks for it.</summary>
    public string AddressWithoutKey(string name) => $"{folder}/{name}";
}
