using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine.Drawing;

namespace Ironwake.Cruisers;

/// <summary>A skin for one hull.</summary>
public sealed class Bodykit : Prefab
{
    /// <summary>The whole silhouette of the hull in this skin.</summary>
    public Sprite? BodykitImage { get; set; }

    /// <summary>Paint and lights in their own colours, to lie over the silhouette, pivot on pivot.</summary>
    public Sprite? Paintwork { get; set; }

    /// <summary>The hull that the skin fits.</summary>
    public HullType CruiserType { get; set; } = HullType.None;
}

/// <summary>Finds the skins that the two cruisers wear.</summary>
public static class BodykitChooser
{
    public static int FindPlayerBodykit(GameModel game, GameMode mode) =>
        mode == GameMode.Gauntlet && game.GauntletRun is { } run ? run.PlayerBodykitIndex : game.PlayerLoadout.SelectedBodykit;

    /// <summary>The computer dresses up for coin battles only.</summary>
    public static int FindAIBodykit(GameModel game, GameMode mode) =>
        mode == GameMode.CoinBattle ? game.ID_Bodykit_AIbot : BodykitData.None;
}
