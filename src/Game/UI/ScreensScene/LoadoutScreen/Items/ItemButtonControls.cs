using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The parts of a tile.</summary>
/// <param name="SelectedFeedback">Shown while the item is in the loadout.</param>
/// <param name="ToggleSelectionButton">Puts it there, or takes it out.</param>
/// <param name="VariantIcon">Lies on <paramref name="VariantFeedback"/>, and is shown and hidden with that.</param>
public sealed record ItemButtonControls(
    Image ItemImage,
    Label ItemName,
    SceneObject SelectedFeedback,
    Button ToggleSelectionButton,
    VariantClickedFeedback VariantFeedback,
    Image VariantIcon);
