using Ironwake.UI.BattleScene.MainMenu;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits until the player has opened the menu.</summary>
public sealed class MenuShownWaitStep(TutorialStepArgs args, IModalMenu menu) : ValueWaitStep<bool>(args, menu.IsVisible, desiredValue: true);
