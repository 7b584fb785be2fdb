using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

/// <summary>The parts of a button that takes a building or unit aboard.</summary>
/// <param name="SelectText">Its words while the item isn't aboard.</param>
/// <param name="DeselectText">Its words while it is.</param>
/// <param name="Refusal">Takes the button's place while the limits forbid the change, and says why in <paramref name="RefusalText"/>.</param>
/// <param name="Limit">The number of items aboard in the category on display.</param>
public sealed record SelectionControls(SceneObject SelectText, SceneObject DeselectText, SceneObject Refusal, Label RefusalText, Label Limit);
