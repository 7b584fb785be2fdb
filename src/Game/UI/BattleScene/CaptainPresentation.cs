using Ironwake.Engine.Drawing;

namespace Ironwake.UI.BattleScene;

/// <summary>Who commands a cruiser, as the top of the screen shows it.</summary>
public sealed record CaptainPresentation(string Name, Sprite? Portrait);
