using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Models;

/// <summary>
/// The buildings or the units of a loadout: all that the player may choose from, and those chosen for each category's
/// menu in battle.
/// </summary>
public sealed class LoadoutItems<TCategory, TKey> : ISavedModel
    where TCategory : struct, Enum
    where TKey : PrefabKey, ICategorised<TCategory>
{
    /// <summary>The places in a category's menu.</summary>
    public const int MaxSelectedPerCategory = 5;

    private List<TKey> _selectable;
    private Dictionary<TCategory, List<TKey>> _selected;

    /// <param name="selected">What is chosen already; without it, everything is.</param>
    public LoadoutItems(IEnumerable<TKey> selectable, IReadOnlyDictionary<TCategory, List<TKey>>? selected = null)
    {
        _selectable = [.. selectable];
        _selected = CompleteSelection(selected);
    }

    public IReadOnlyList<TKey> Selectable => _selectable;

    /// <summary>A list for every category, in the order of the categories.</summary>
    public IReadOnlyDictionary<TCategory, List<TKey>> SelectedByCategory => _selected;

    public List<TKey> GetSelectable(TCategory category) =>
        _selectable.FindAll(key => IsOf(category, key));

    public IReadOnlyList<TKey> GetSelected(TCategory category) => _selected[category];

    public bool IsSelected(TKey key) => _selected[key.Category].Contains(key);

    /// <summary>Makes something selectable, and selects it if its menu has room.</summary>
    public void Add(TKey key)
    {
        if (_selectable.Contains(key))
            return;

        _selectable.Add(key);
        if (_selected[key.Category].Count < MaxSelectedPerCategory)
            _selected[key.Category].Add(key);
    }

    /// <summary>Takes something off the list to choose from. If it is selected, it stays so.</summary>
    public void Remove(TKey key) => _selectable.Remove(key);

    /// <summary>Selects something, whether or not its menu has room.</summary>
    public void Select(TKey key) => _selected[key.Category].Add(key);

    /// <summary>Leaves no more selected than the menus have room for.</summary>
    public void TrimSelection()
    {
        foreach (List<TKey> keys in _selected.Values)
        {
            if (keys.Count > MaxSelectedPerCategory)
                keys.RemoveRange(MaxSelectedPerCategory, keys.Count - MaxSelectedPerCategory);
        }
    }

    /// <summary>
    /// Replaces keys by their successors; those without one go. A successor of another category moves to that
    /// category's menu if it has room.
    /// </summary>
    public bool Revise(Func<TKey, TKey?> getSuccessor)
    {
        bool hasChanged = _selectable.Revise(getSuccessor);
        foreach ((TCategory category, List<TKey> keys) in _selected)
        {
            hasChanged |= keys.Revise(getSuccessor);
            foreach (TKey key in keys.FindAll(key => !IsOf(category, key)))
            {
                hasChanged = true;
                keys.Remove(key);
                if (!IsSelected(key) && _selected[key.Category].Count < MaxSelectedPerCategory)
                    Select(key);
            }
        }

        return hasChanged;
    }

    public void OnLoaded()
    {
        _selectable ??= [];
        _selected = CompleteSelection(_selected);
    }

    private static bool IsOf(TCategory category, TKey key) =>
        EqualityComparer<TCategory>.Default.Equals(key.Category, category);

    private Dictionary<TCategory, List<TKey>> CompleteSelection(IReadOnlyDictionary<TCategory, List<TKey>>? selected) =>
        Enum.GetValues<TCategory>().ToDictionary(
            category => category,
            category => selected is null ? GetSelectable(category) : [.. selected.GetValueOrDefault(category) ?? []]);
}
