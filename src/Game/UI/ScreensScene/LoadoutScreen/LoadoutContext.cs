using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>What all controls of the loadout share. It lives as long as they do, so none of them unsubscribes from it.</summary>
public sealed class LoadoutContext
{
    public LoadoutContext(ItemDetailsManager detailsManager, SingleSoundPlayer soundPlayer)
    {
        DetailsManager = detailsManager;
        SoundPlayer = soundPlayer;
        ComparisonState = new ComparisonStateTracker(FamilyTracker.ComparingFamily, detailsManager).State;
    }

    public ItemDetailsManager DetailsManager { get; }

    public SingleSoundPlayer SoundPlayer { get; }

    public ComparingItemFamilyTracker FamilyTracker { get; } = new();

    public IBroadcastingProperty<ComparisonState> ComparisonState { get; }
}

/// <summary>The kinds of things that the loadout shows.</summary>
public enum ItemFamily
{
    Hulls = 0,
    Buildings = 1,
    Units = 2,
    Profile = 3,
    Heckles = 4,
    Captains = 5,
}
