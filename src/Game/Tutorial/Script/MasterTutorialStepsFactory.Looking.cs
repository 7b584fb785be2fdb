using Ironwake.Data;
using Ironwake.Tutorial.Steps;
using Ironwake.UI;
using Ironwake.UI.Cameras;

namespace Ironwake.Tutorial.Script;

// The first lessons: what there is to see, and how to move the camera.
public sealed partial class MasterTutorialStepsFactory
{
    private NavigationPermitters Navigation => Battle.NavigationPermitters;

    private TutorialStep[] CreateYourCruiserSteps() =>
    [
        Permit(Navigation.NavigationFilter, isPermitted: false),
        WaitForCamera(),
        Explain(Text("YourCruiser"), args.PlayerCruiser),
    ];

    private TutorialStep[] CreateMainMenuSteps() =>
    [
        new MenuShownWaitStep(Say(Text("MainMenu"), menuButton), args.Hud.RightPanel.MainMenu),
        new MenuDismissedWaitStep(Silent, args.Hud.RightPanel.MainMenu),
    ];

    private TutorialStep[] CreateNavigationButtonsSteps(bool isHandheld) => WhilePermitted(
        [Navigation.NavigationButtonsFilter, Navigation.HotkeyFilter],
        Explain(Text("NavigationButtons/Buttons"), args.CameraComponents.NavigationButtonsPanel),
        LetTry(Text(isHandheld ? "NavigationButtons/TouchInstructions" : "NavigationButtons/MouseInstructions")));

    private TutorialStep[] CreateTouchSwipeSteps() => WhilePermitted([Navigation.SwipeFilter], LetTry(Text("TouchSwipe")));

    private TutorialStep[] CreateScrollWheelSteps() => WhilePermitted([Navigation.ScrollWheelAndPinchZoomFilter], LetTry(Text("ScrollWheel")));

    private TutorialStep[] CreatePinchZoomSteps() =>
        WhilePermitted([Navigation.ScrollWheelAndPinchZoomFilter, Navigation.SwipeFilter], LetTry(Text("PinchZoom")));

    private TutorialStep[] CreateMousePanSteps() =>
        WhilePermitted([Navigation.SwipeFilter, Navigation.ScrollWheelAndPinchZoomFilter], LetTry(Text("MousePan")));

    private TutorialStep[] CreateEnemyCruiserSteps() =>
        [.. NavigateTo(CameraFocuserTarget.AICruiser), Explain(Text("EnemyCruiser"), args.AICruiser)];

    private TutorialStep[] CreatePlayerCruiserWidgetsSteps() =>
    [
        .. NavigateTo(CameraFocuserTarget.PlayerCruiser),
        Explain(
            Text("PlayerCruiserWidgets/PlayerHealthBar", DataProvider.GameModel.PlayerName),
            args.Hud.TopPanel.PlayerCruiserHealthBar),
        Explain(Text("PlayerCruiserWidgets/Builders"), args.Hud.LeftPanel.NumberOfDronesHighlightable),
        Explain(Text("PlayerCruiserWidgets/MoreBuilders"), args.Hud.LeftPanel.NumberOfDronesHighlightable),
    ];

    private TutorialStep[] WhilePermitted(IPermitter[] features, params TutorialStep[] steps) =>
        [.. features.Select(feature => Permit(feature)), .. steps, .. features.Select(feature => Permit(feature, isPermitted: false))];
}
