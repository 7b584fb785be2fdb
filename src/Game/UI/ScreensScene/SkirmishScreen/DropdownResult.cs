namespace Ironwake.UI.ScreensScene.SkirmishScreen;

/// <summary>What a drop-down with a random entry stands for.</summary>
/// <param name="Result">The one that was drawn, if it was left to chance.</param>
public readonly record struct DropdownResult<T>(bool WasRandom, T Result);
