using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Works out the state of the comparison from the family to compare and the number of panels in use.</summary>
public sealed class ComparisonStateTracker
{
    private readonly SettableBroadcastingProperty<ComparisonState> _state = new(ComparisonState.NotComparing);
    private readonly IBroadcastingProperty<ItemFamily?> _itemFamilyToCompare;
    private readonly IBroadcastingProperty<int> _numOfDetailsShown;

    public ComparisonStateTracker(IBroadcastingProperty<ItemFamily?> itemFamilyToCompare, ItemDetailsManager itemDetailsManager)
    {
        _itemFamilyToCompare = itemFamilyToCompare;
        _numOfDetailsShown = itemDetailsManager.NumOfDetailsShown;
        _itemFamilyToCompare.ValueChanged += (_, _) => Evaluate();
        _numOfDetailsShown.ValueChanged += (_, _) => Evaluate();
        Evaluate();
    }

    public IBroadcastingProperty<ComparisonState> State => _state;

    private void Evaluate() => _state.Value = (_itemFamilyToCompare.Value, _numOfDetailsShown.Value) switch
    {
        (not null, _) => ComparisonState.ReadyToCompare,
        (_, ItemDetailsManager.NumOfComparedDetails) => ComparisonState.Comparing,
        _ => ComparisonState.NotComparing,
    };
}

/// <summary>How far a comparison of two items has come.</summary>
public enum ComparisonState
{
    NotComparing = 0,
    ReadyToCompare = 1,
    Comparing = 2,
}

/// <summary>Holds the family that the player is about to compare. It is also the loadout's signal that something has changed.</summary>
public sealed class ComparingItemFamilyTracker
{
    private readonly SettableBroadcastingProperty<ItemFamily?> _comparingFamily = new(null);

    public IBroadcastingProperty<ItemFamily?> ComparingFamily => _comparingFamily;

    public void SetComparingFamily(ItemFamily? family) => _comparingFamily.Value = family;

    /// <summary>Whether a control of that family may be used now.</summary>
    public bool Allows(ItemFamily family) => ComparingFamily.Value is null || ComparingFamily.Value == family;

    /// <summary>Sets the family and clears it again. Marks, limits and buttons count on hearing both changes, and at once.</summary>
    public void Pulse(ItemFamily family)
    {
        SetComparingFamily(family);
        SetComparingFamily(null);
    }
}

/// <summary>Begins a comparison with the item on display.</summary>
public sealed class CompareButton : CanvasGroupButton
{
    public void Initialise(LoadoutContext context)
    {
        Initialise(context.SoundPlayer, () => context.FamilyTracker.SetComparingFamily(context.DetailsManager.SelectedItemFamily));
        context.ComparisonState.ValueChanged += (_, _) => Enabled = context.ComparisonState.Value == ComparisonState.NotComparing;
    }
}
