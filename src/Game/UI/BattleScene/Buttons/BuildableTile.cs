using Ironwake.Buildables;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>What is seen of a build button.</summary>
public sealed class BuildableTile
{
    public required Image BuildableImage { get; init; }

    public required Label BuildableName { get; init; }

    /// <summary>The drones that it takes.</summary>
    public required Label DroneLevel { get; init; }

    /// <summary>Shown only for a variant.</summary>
    public required Image UpgradeIcon { get; init; }

    public void Show(IBuildable buildable, Sprite? variantIcon)
    {
        BuildableName.Text = buildable.Name;
        BuildableImage.Sprite = buildable.Sprite;
        UpgradeIcon.Sprite = variantIcon;
        UpgradeIcon.IsEnabled = variantIcon is not null;
    }
}
