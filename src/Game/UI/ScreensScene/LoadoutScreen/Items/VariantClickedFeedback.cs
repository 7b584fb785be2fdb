using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The badge behind a tile's variant icon. It is faint unless the tile's item is on display.</summary>
public sealed class VariantClickedFeedback : SceneComponent
{
    private const float FaintOpacity = 64 / 255f;

    public required Image Badge { get; init; }

    public bool IsVisible
    {
        set => Badge.Colour = Badge.Colour.WithAlpha(value ? 1 : FaintOpacity);
    }
}
