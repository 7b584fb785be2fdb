using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>What a panel of variants steps with, and where it says which variant it shows.</summary>
/// <param name="VariantParentName">The name of the building or unit itself.</param>
public sealed record VariantControls(
    ChoiceArrows Arrows, Image VariantIcon, Label VariantName, Label VariantDescription, Label VariantParentName);
