using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

/// <summary>Controls that are there only while one family is on display, and that make way for a buy button.</summary>
public sealed class SelectionUiGroup : SceneComponent
{
    public required IReadOnlyList<ItemFamily> Families { get; init; }
}
