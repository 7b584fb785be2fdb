using Ironwake.Buildables;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Factories;

namespace Ironwake.Content.Recipes;

/// <summary>
/// Both sides have the same black silhouettes; these colours tell them apart. One is pale and one is dark, so that they
/// differ for the colour-blind too. They go by whose side this device is on, not by left and right.
/// </summary>
internal static class SideLooks
{
    public static readonly Colour Own = Colour.FromHex("#7df0ff");
    public static readonly Colour Enemy = Colour.FromHex("#ff2f1a");

    /// <summary>The dark edge that keeps any bright line apart from any sky.</summary>
    public static readonly Colour Rim = Colour.FromHex("#140c24f0");

    public static bool IsOwn(Faction faction) => faction == FactoryProvider.Role.OwnFaction;
}
