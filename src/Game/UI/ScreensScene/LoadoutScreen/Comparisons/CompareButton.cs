namespace Ironwake.UI.ScreensScene.LoadoutScreen.Comparisons;

/// <summary>Begins a comparison with the item on display.</summary>
public sealed class CompareButton : CanvasGroupButton
{
    public void Initialise(LoadoutContext context)
    {
        Initialise(context.SoundPlayer, () => context.FamilyTracker.SetComparingFamily(context.DetailsManager.SelectedItemFamily));
        context.ComparisonState.ValueChanged += (_, _) => Enabled = context.ComparisonState.Value == ComparisonState.NotComparing;
    }
}
