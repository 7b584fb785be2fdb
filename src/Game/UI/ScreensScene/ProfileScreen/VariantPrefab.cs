namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>The template component of a variant: a building or unit with changed statistics.</summary>
public sealed class VariantPrefab : Prefab;
