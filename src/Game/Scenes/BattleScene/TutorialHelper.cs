using Ironwake.Buildables;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Tutorial.Steps;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>
/// The tutorial's battle: the first loadout, in the variants that the player has chosen since, no opponent, and nothing
/// permitted until a step says so.
/// </summary>
public sealed class TutorialHelper : BattleSceneHelper
{
    private const float NormalBuildSpeed = 3;
    private const float VeryFastBuildSpeed = 50;

    private readonly Loadout _loadout = StaticData.InitialGameModel.PlayerLoadout;

    public TutorialHelper(NavigationPermitters navigationPermitters)
    {
        NavigationPermitters = navigationPermitters;
        _loadout.SelectedVariants.AddRange(DataProvider.GameModel.PlayerLoadout.SelectedVariants);

        AsymptoticCalculator slow = new();
        LinearCalculator normal = new(NormalBuildSpeed, DataProvider.SettingsManager);
        LinearCalculator fast = new(VeryFastBuildSpeed, DataProvider.SettingsManager);
        PlayerCruiserBuildSpeedController = new CompositeCalculator(slow, normal, fast);
        AICruiserBuildSpeedController = new CompositeCalculator(slow, normal, fast);
    }

    public override bool ShowInGameHints => false;

    public NavigationPermitters NavigationPermitters { get; }

    public SpecificSlotsFilter SlotPermitter { get; } = new();

    public BuildingNameFilter BuildingPermitter { get; } = new();

    public BroadcastingFilter SpeedButtonsPermitter { get; } = new(isMatch: false);

    public UIManagerPermissions UIManagerPermissions { get; } = new();

    public CompositeCalculator PlayerCruiserBuildSpeedController { get; }

    public CompositeCalculator AICruiserBuildSpeedController { get; }

    public SingleBuildableProvider SingleAircraftProvider { get; } = new(StageObjectTags.AIRCRAFT);

    public SingleBuildableProvider SingleShipProvider { get; } = new(StageObjectTags.SHIP);

    public SingleBuildableProvider SingleOffensiveProvider { get; } = new(StageObjectTags.OFFENSIVE);

    public override Loadout GetPlayerLoadout() => _loadout;

    public override UIManager CreateUIManager() => new LimitableUIManager(UIManagerPermissions);

    public override ButtonVisibilityFilters CreateButtonVisibilityFilters(ICruiser playerCruiser) => new(
        BuildingPermitter,
        BuildingCategoryPermitter,
        ChooseTargetButtonVisibilityFilter: new StaticFilter<ITarget>(isMatch: false),
        DeleteButtonVisibilityFilter: new StaticFilter<ITarget>(isMatch: false),
        DismissButtonVisibilityFilter: new StaticBroadcastingFilter(isMatch: false),
        SpeedButtonsPermitter);

    public override IBuildProgressCalculator CreatePlayerCruiserBuildProgressCalculator() => PlayerCruiserBuildSpeedController;

    public override IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() => AICruiserBuildSpeedController;

    public override IManagedDisposable CreateAI(Cruiser aiCruiser, Cruiser playerCruiser, int levelNum) => new DummyManagedDisposable();

    public override IFilter<Slot> CreateHighlightableSlotFilter() => SlotPermitter;

    public override IManagedDisposable CreateDroneEventSoundPlayer(ICruiser playerCruiser, IDeferrer deferrer) => new DummyManagedDisposable();

    public override IPrioritisedSoundPlayer GetBuildableButtonSoundPlayer(ICruiser playerCruiser) => new DummySoundPlayer();

    public override IUserChosenTargetHelper CreateUserChosenTargetHelper(
        IUserChosenTargetManager targetManager, IPrioritisedSoundPlayer soundPlayer, TargetIndicatorController targetIndicator) =>
        new TogglableUserChosenTargetHelper(new UserChosenTargetHelper(targetManager, soundPlayer, targetIndicator), isEnabled: false);
}
