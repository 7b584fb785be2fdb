using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Tutorial.Steps;
using Ironwake.UI;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.Utils.Localisation;

namespace Ironwake.Tutorial.Script;

// How to build, and how to choose what the drones finish first.
public sealed partial class MasterTutorialStepsFactory
{
    private const string FocusButtonKey = "Hud/FocusButton";

    private readonly LastIncompleteBuildingStartedProvider _lastBuilding = new(args.PlayerCruiser.BuildingMonitor);

    private static BuildingKey DroneStation => StaticPrefabKeys.Buildings.DroneStation;

    private static BuildingKey Artillery => StaticPrefabKeys.Buildings.Artillery;

    private BuildMenu BuildMenu => args.Hud.LeftPanel.BuildMenu;

    private TutorialStep[] CreateConstructDroneStationSteps() =>
    [
        .. Construct(
            DroneStation,
            new SlotSpecification(SlotType.Utility, BuildingFunction.Generic, PreferFromFront: true),
            Text("ConstructDroneStation/Prompt", NameOf(DroneStation))),
        WaitForConstruction(DroneStation),
        Explain(Text("ConstructDroneStation/CompletionMessage")),
    ];

    private TutorialStep[] CreateDroneFocusSteps()
    {
        InformatorPanelController informator = args.Hud.RightPanel.InformatorPanel;
        return
        [
            .. NavigateTo(CameraFocuserTarget.PlayerCruiser),
            Explain(Text("DroneFocus/IntroMessage")),
            SetSpeed(Battle.PlayerCruiserBuildSpeedController, BuildSpeed.InfinitelySlow),
            .. Construct(
                DroneStation,
                new SlotSpecification(SlotType.Utility, BuildingFunction.Generic, PreferFromFront: false),
                Text("DroneFocus/ConstructBuilderBay", NameOf(DroneStation))),
            new SlidingPanelWaitStep(Silent, BuildMenu.SelectorPanel, PanelState.Hidden),
            .. Construct(
                Artillery,
                new SlotSpecification(SlotType.Platform, BuildingFunction.Generic, PreferFromFront: false),
                Text("DroneFocus/ConstructArtillery", NameOf(Artillery))),
            Explain(Text("DroneFocus/BuildSpeedExplanation")),
            new UIManagerPermissionsStep(Silent, Battle.UIManagerPermissions, canShowItemDetails: true, canDismissItemDetails: true),
            new ExplanationClickStep(Say(Text("DroneFocus/ClickBuilding"), _lastBuilding, keepsMask: true), _lastBuilding),
            new SlidingPanelWaitStep(Silent, informator, PanelState.Shown),
            Explain(
                Text("DroneFocus/ClickBuildersButton", LocTableCache.BattleSceneTable.GetString(FocusButtonKey)),
                informator.Buttons.ToggleDronesButton),
            LetTry(Text("DroneFocus/SwitchBuilderFocus", NameOf(Artillery), NameOf(DroneStation))),
        ];
    }

    /// <summary>Leads the player from the category to the building's button, and on to one slot.</summary>
    private TutorialStep[] Construct(BuildingKey building, SlotSpecification slotSpecification, string instruction)
    {
        IBuildingCategoryButton categoryButton = BuildMenu.GetBuildingCategoryButton(building.BuildingCategory);
        BuildableButtonController buildingButton = BuildMenu.GetBuildingButtons(building.BuildingCategory)
            .First(button => button.Buildable.PrefabName == building.PrefabName);
        SlotProvider slot = new(args.PlayerCruiser.SlotAccessor, slotSpecification);
        return
        [
            new CategoryButtonStep(Say(instruction, categoryButton, keepsMask: true), categoryButton, Battle.BuildingCategoryPermitter),
            new SlidingPanelWaitStep(Silent, BuildMenu.SelectorPanel, PanelState.Shown),
            new BuildingButtonStep(Say(text: null, buildingButton), buildingButton, Battle.BuildingPermitter, building, slot, Battle.SlotPermitter),
            new SlotStep(Say(text: null, slot), Battle.SlotPermitter, slot),
        ];
    }

    private BuildableCompletedWaitStep WaitForConstruction(BuildingKey building) =>
        new(Say(Text("ConstructBuliding/WaitStep", NameOf(building))), _lastBuilding);
}
