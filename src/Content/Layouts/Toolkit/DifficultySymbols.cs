using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The chevrons that stand for a difficulty wherever one is shown.</summary>
internal static class DifficultySymbols
{
    /// <summary>For Normal, Hard and Harder.</summary>
    public static IReadOnlyList<Sprite> All => [Elements.Icon("Chevrons1"), Elements.Icon("Chevrons2"), Elements.Icon("Chevrons3")];
}
