using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Comparisons;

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
