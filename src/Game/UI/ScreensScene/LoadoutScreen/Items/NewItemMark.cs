namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Says that the player hasn't looked at something yet.</summary>
public sealed class NewItemMark : SceneBehaviourWrapper;
