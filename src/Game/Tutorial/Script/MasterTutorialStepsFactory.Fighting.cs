using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Tutorial.Steps;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Tutorial.Script;

// A boat and a bomber are fought off, and the enemy is sunk.
public sealed partial class MasterTutorialStepsFactory
{
    // The bomber is hurried across the sea.
    private const float BomberSpeedBoost = 8;
    private const float BomberBoostTimeInS = 3.2f;

    // One gun would take long to sink a cruiser.
    private const float ArtilleryAccuracyBoost = 20;
    private const float ArtilleryFireRateBoost = 3;

    private static string WithArticleEnding(string name) => (IndefiniteArticleHelper.AddN(name) ? "n " : " ") + name;

    private TutorialStep[] CreateEnemyShipSteps() => CreateDefenceSteps(new EnemyUnitArgs(
        StaticPrefabKeys.Buildings.NavalFactory,
        StaticPrefabKeys.Units.AttackBoat,
        Battle.SingleShipProvider,
        CameraFocuserTarget.AICruiserNavalFactory,
        StaticPrefabKeys.Buildings.ShipTurret,
        BuildingFunction.AntiShip));

    private TutorialStep[] CreateEnemyBomberSteps() => CreateDefenceSteps(
        new EnemyUnitArgs(
            StaticPrefabKeys.Buildings.AirFactory,
            StaticPrefabKeys.Units.Bomber,
            Battle.SingleAircraftProvider,
            CameraFocuserTarget.AICruiser,
            StaticPrefabKeys.Buildings.AirTurret,
            BuildingFunction.AntiAir),
        CreateSpeedBoostSteps);

    private TutorialStep[] CreateGameSpeedSteps() =>
    [
        new HideItemDetailsStep(Silent, args.UIManager),
        Permit(Battle.SpeedButtonsPermitter),
        Permit(Navigation.NavigationFilter),
        Explain(Text("GameSpeed/Buttons"), args.Hud.RightPanel.SpeedComponents.SpeedButtonPanel),
        LetTry(Text("GameSpeed/TryButtons")),
    ];

    private TutorialStep[] CreateEndgameSteps()
    {
        GlobalBoostProviders boosts = args.PlayerCruiser.CruiserSpecificFactories.GlobalBoostProviders;
        return
        [
            SetSpeed(Battle.PlayerCruiserBuildSpeedController, BuildSpeed.Normal),
            .. NavigateTo(CameraFocuserTarget.PlayerCruiser),
            new BuildableCompletedWaitStep(Say(Text("Endgame/WaitForArtillery", NameOf(Artillery))), Battle.SingleOffensiveProvider),
            new AddBoostStep(Silent, boosts.TurretAccuracyBoostProviders, new BoostProvider(ArtilleryAccuracyBoost)),
            new AddBoostStep(Silent, boosts.OffenseFireRateBoostProviders, new BoostProvider(ArtilleryFireRateBoost)),
            .. NavigateTo(CameraFocuserTarget.Overview),
            new TargetDestroyedWaitStep(Say(Text("Endgame/WaitForVictory", NameOf(Artillery))), new StaticProvider<ITarget>(args.AICruiser)),
        ];
    }

    /// <summary>The enemy's unit stays unfinished until the player's answer to it stands.</summary>
    /// <param name="createApproach">What happens while the unit is on its way; it is given the words that announce it.</param>
    private TutorialStep[] CreateDefenceSteps(EnemyUnitArgs enemy, Func<string, TutorialStep[]>? createApproach = null)
    {
        CompositeCalculator enemySpeed = Battle.AICruiserBuildSpeedController;
        StartConstructingBuildingStep beginFactory = new(Silent, enemy.FactoryKey, args.AICruiser);
        BuildableToFactoryProvider factory = new(beginFactory);
        string unitName = PrefabFactory.GetUnitWrapperPrefab(enemy.UnitToBuild).Buildable.Name;
        string unitComing = Text("UnitDefence/EnemyUnitComing", unitName);
        return
        [
            SetSpeed(enemySpeed, BuildSpeed.VeryFast),
            beginFactory,
            new BuildableCompletedWaitStep(Silent, beginFactory),
            SetSpeed(enemySpeed, BuildSpeed.InfinitelySlow),
            new StartConstructingUnitStep(Silent, enemy.UnitToBuild, factory),
            .. NavigateTo(enemy.UnitCameraFocusTarget),
            new ExplanationDismissableStep(Say(Text("UnitDefence/BuildingUnit", WithArticleEnding(unitName)), enemy.UnitBuiltProvider), panel.OkButton),

            .. NavigateTo(CameraFocuserTarget.PlayerCruiser),
            .. Construct(
                enemy.DefenceToBuild,
                new SlotSpecification(SlotType.Deck, enemy.DefenceFunction, PreferFromFront: true),
                Text("UnitDefence/BuildingDefence", WithArticleEnding(NameOf(enemy.DefenceToBuild)))),
            WaitForConstruction(enemy.DefenceToBuild),

            .. NavigateTo(CameraFocuserTarget.MidLeft),
            SetSpeed(enemySpeed, BuildSpeed.VeryFast),
            new BuildableCompletedWaitStep(Silent, enemy.UnitBuiltProvider),
            new StopUnitConstructionStep(Silent, factory),
            .. createApproach?.Invoke(unitComing) ?? [],
            new TargetDestroyedWaitStep(Say(unitComing), enemy.UnitBuiltProvider),
            Explain(Text("UnitDefence/SuccessfulDefense")),
        ];
    }

    private TutorialStep[] CreateSpeedBoostSteps(string text)
    {
        ICollection<IBoostProvider> aircraftBoosts = args.AICruiser.CruiserSpecificFactories.GlobalBoostProviders.AircraftBoostProviders;
        BoostProvider boost = new(BomberSpeedBoost);
        return
        [
            new AddBoostStep(Say(text), aircraftBoosts, boost),
            new DelayWaitStep(Silent, args.Deferrer, BomberBoostTimeInS),
            new RemoveBoostStep(Silent, aircraftBoosts, boost),
        ];
    }
}

/// <summary>One attack of the tutorial's enemy, and the player's answer to it.</summary>
/// <param name="UnitCameraFocusTarget">From where the unit is seen while it is built.</param>
/// <param name="DefenceFunction">What the defence's slot is kept for.</param>
public sealed record EnemyUnitArgs(
    BuildingKey FactoryKey,
    UnitKey UnitToBuild,
    IItemProvider<IBuildable> UnitBuiltProvider,
    CameraFocuserTarget UnitCameraFocusTarget,
    BuildingKey DefenceToBuild,
    BuildingFunction DefenceFunction);
