using Ironwake.UI.BattleScene.MainMenu;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits until the player has closed the menu.</summary>
public sealed class MenuDismissedWaitStep(TutorialStepArgs args, IModalMenu menu) : ValueWaitStep<bool>(args, menu.IsVisible, desiredValue: false);
