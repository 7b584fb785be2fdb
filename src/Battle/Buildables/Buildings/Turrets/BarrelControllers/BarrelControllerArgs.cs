using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.AngleCalculators;
using Ironwake.Cruisers;
using Ironwake.Effects;
using Ironwake.Movement.Predictors;
using Ironwake.Movement.Rotation;
using Ironwake.Targets.TargetFinders.Filters;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>All that a barrel needs to aim and fire in a battle.</summary>
/// <param name="Updater">The tick on which the barrel works.</param>
/// <param name="TargetFilter">What its projectiles can hit.</param>
/// <param name="LocalBoostProviders">The boosts at the place where the weapon stands.</param>
/// <param name="BarrelFiringAnimation">Played with every shot, if there is one.</param>
public sealed record BarrelControllerArgs(
    IUpdater Updater,
    ITargetFilter TargetFilter,
    ITargetPositionPredictor TargetPositionPredictor,
    IAngleCalculator AngleCalculator,
    IAccuracyAdjuster AccuracyAdjuster,
    IRotationMovementController RotationMovementController,
    FacingMinRangePositionValidator TargetPositionValidator,
    AngleLimiter AngleLimiter,
    CruiserSpecificFactories CruiserSpecificFactories,
    ITarget Parent,
    ObservableCollection<IBoostProvider> LocalBoostProviders,
    IReadOnlyList<ObservableCollection<IBoostProvider>> GlobalFireRateBoostProviders,
    ICruiser EnemyCruiser,
    IAnimation? BarrelFiringAnimation = null);
