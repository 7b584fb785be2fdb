using Ironwake.Engine.Drawing;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>The picture on the horizon of a battle.</summary>
/// <param name="SpriteName">Nothing for an empty horizon.</param>
public sealed record BackgroundImageStats(string? SpriteName, float XPosition, Colour Colour, bool FlipX = false);
