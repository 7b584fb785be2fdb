using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Comparisons;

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
