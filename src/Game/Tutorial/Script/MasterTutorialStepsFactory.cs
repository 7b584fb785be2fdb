using Ironwake.Buildables.BuildProgress;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Scenes.BattleScene;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Tutorial.Steps;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Tutorial.Script;

/// <summary>
/// Writes the tutorial's script, lesson by lesson; this file has their order and the words that all lessons use. Texts and
/// buttons are looked up at once, and what doesn't exist yet is left to providers.
/// </summary>
public sealed partial class MasterTutorialStepsFactory(Highlighter highlighter, ExplanationPanel panel, IButton menuButton, TutorialArgs args)
{
    private TutorialHelper Battle => args.TutorialProvider;

    /// <summary>For a step that says and shows nothing.</summary>
    private TutorialStepArgs Silent => Say(text: null);

    public List<TutorialStep> CreateSteps()
    {
        bool isHandheld = SystemInfoIW.Instance.IsHandheld;
        return
        [
            .. CreateYourCruiserSteps(),
            .. CreateMainMenuSteps(),
            .. CreateNavigationButtonsSteps(isHandheld),
            .. isHandheld ? CreateTouchSwipeSteps() : CreateScrollWheelSteps(),
            .. isHandheld ? CreatePinchZoomSteps() : CreateMousePanSteps(),
            .. CreateEnemyCruiserSteps(),
            .. CreatePlayerCruiserWidgetsSteps(),
            .. CreateConstructDroneStationSteps(),
            .. CreateEnemyShipSteps(),
            .. CreateEnemyBomberSteps(),
            .. CreateDroneFocusSteps(),
            .. CreateGameSpeedSteps(),
            .. CreateEndgameSteps(),
        ];
    }

    private static string Text(string key, params object[] values) =>
        string.Format(LocTableCache.TutorialTable.GetString($"Steps/{key}"), values);

    private static string NameOf(BuildingKey building) => PrefabFactory.GetBuildingWrapperPrefab(building).Buildable.Name;

    private TutorialStepArgs Say(string? text, IHighlightable? pointAt = null, bool keepsMask = false) =>
        Say(text, new StaticProvider<IHighlightable>(pointAt), keepsMask);

    private TutorialStepArgs Say(string? text, IItemProvider<IHighlightable> pointAt, bool keepsMask = false) =>
        new(highlighter, text, panel.TextDisplayer, pointAt, ShouldUnhighlight: !keepsMask);

    /// <summary>Ends with OK.</summary>
    private ExplanationDismissableStep Explain(string text, IHighlightable? pointAt = null) => new(Say(text, pointAt), panel.OkButton);

    /// <summary>Ends with Done.</summary>
    private ExplanationDismissableStep LetTry(string text) => new(Say(text), panel.DoneButton);

    private FeaturePermitterStep Permit(IPermitter feature, bool isPermitted = true) => new(Silent, feature, isPermitted);

    private ChangeCruiserBuildSpeedStep SetSpeed(CompositeCalculator cruiser, BuildSpeed speed) => new(Silent, cruiser, speed);

    private CameraAdjustmentWaitStep WaitForCamera() => new(Silent, args.CameraComponents.CameraAdjuster);

    private TutorialStep[] NavigateTo(CameraFocuserTarget target) =>
        [new CameraFocuserStep(Silent, args.CameraComponents.CameraFocuser, target), WaitForCamera()];
}
