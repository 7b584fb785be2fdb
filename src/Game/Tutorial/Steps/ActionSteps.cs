using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Tutorial.Steps;

/// <summary>Changes something in the battle and completes at once.</summary>
public abstract class ActionStep(TutorialStepArgs args) : TutorialStep(args)
{
    protected abstract void Act();

    protected sealed override void OnStarted()
    {
        Act();
        OnCompleted();
    }
}

/// <summary>Sends the camera on its way, and doesn't wait for it.</summary>
public sealed class CameraFocuserStep(TutorialStepArgs args, ICameraFocuser cameraFocuser, CameraFocuserTarget target) : ActionStep(args)
{
    protected override void Act()
    {
        Action focus = target switch
        {
            CameraFocuserTarget.PlayerCruiser => cameraFocuser.FocusOnLeftCruiser,
            CameraFocuserTarget.AICruiser => cameraFocuser.FocusOnRightCruiser,
            CameraFocuserTarget.AICruiserNavalFactory => cameraFocuser.FocusOnRightNavalFactory,
            CameraFocuserTarget.MidLeft => cameraFocuser.FocusMidLeft,
            CameraFocuserTarget.Overview => cameraFocuser.FocusOnOverview,
            _ => throw new ArgumentException($"The camera has no view {target}."),
        };
        focus();
    }
}

/// <summary>The views to which the tutorial takes the camera.</summary>
public enum CameraFocuserTarget
{
    PlayerCruiser,
    AICruiser,
    AICruiserNavalFactory,
    MidLeft,
    Overview,
}

/// <summary>Closes the informator.</summary>
public sealed class HideItemDetailsStep(TutorialStepArgs args, UIManager uiManager) : ActionStep(args)
{
    protected override void Act() => uiManager.HideItemDetails();
}

/// <summary>Gives the player a control, or takes it away.</summary>
public sealed class FeaturePermitterStep(TutorialStepArgs args, IPermitter featurePermitter, bool enableFeature) : ActionStep(args)
{
    protected override void Act() => featurePermitter.IsMatch = enableFeature;
}

/// <summary>Says what the player may do with the informator.</summary>
public sealed class UIManagerPermissionsStep(
    TutorialStepArgs args, UIManagerPermissions permissions, bool canShowItemDetails, bool canDismissItemDetails) : ActionStep(args)
{
    protected override void Act()
    {
        permissions.CanShowItemDetails = canShowItemDetails;
        permissions.CanDismissItemDetails = canDismissItemDetails;
    }
}

/// <summary>Holds a cruiser's work up while something is explained, or hurries it along.</summary>
public sealed class ChangeCruiserBuildSpeedStep(TutorialStepArgs args, CompositeCalculator buildSpeedController, BuildSpeed buildSpeed)
    : ActionStep(args)
{
    protected override void Act() => buildSpeedController.BuildSpeed = buildSpeed;
}

/// <summary>Begins a building for the enemy, and provides it to later steps.</summary>
public sealed class StartConstructingBuildingStep(TutorialStepArgs args, IPrefabKey buildingToConstruct, ICruiserController parentCruiser)
    : ActionStep(args), IItemProvider<IBuildable>
{
    private IBuilding? _building;

    public IBuildable? FindItem() => _building;

    protected override void Act()
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(buildingToConstruct);
        _building = parentCruiser.ConstructBuilding(template, parentCruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification));
    }
}

/// <summary>Sets the enemy's factory to work.</summary>
public sealed class StartConstructingUnitStep(TutorialStepArgs args, IPrefabKey unitToConstruct, IItemProvider<IFactory> factoryProvider)
    : ActionStep(args)
{
    protected override void Act() => factoryProvider.FindItem()?.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(unitToConstruct));
}

/// <summary>Keeps the enemy's factory from making a second unit.</summary>
public sealed class StopUnitConstructionStep(TutorialStepArgs args, IItemProvider<IFactory> factoryProvider) : ActionStep(args)
{
    protected override void Act() => factoryProvider.FindItem()?.StopBuildingUnit();
}

/// <summary>Boosts a side's aircraft or guns, to spare the player a wait.</summary>
public sealed class AddBoostStep(TutorialStepArgs args, ICollection<IBoostProvider> boostProviders, IBoostProvider boost) : ActionStep(args)
{
    protected override void Act() => boostProviders.Add(boost);
}

/// <summary>Ends what an <see cref="AddBoostStep"/> began.</summary>
public sealed class RemoveBoostStep(TutorialStepArgs args, ICollection<IBoostProvider> boostProviders, IBoostProvider boost) : ActionStep(args)
{
    protected override void Act() => boostProviders.Remove(boost);
}
