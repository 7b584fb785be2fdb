namespace Ironwake.UI.ScreensScene.HomeScreen;

/// <summary>A button of the home screen, and which of the screen's actions it stands for.</summary>
public sealed record HomeScreenButton(CanvasGroupButton Button, Action<HomeScreenController> ClickAction);
