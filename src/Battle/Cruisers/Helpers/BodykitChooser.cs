using Ironwake.Data;
using Ironwake.Data.Models;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Finds the skins that the two cruisers wear.</summary>
public static class BodykitChooser
{
    public static int FindPlayerBodykit(GameModel game, GameMode mode) =>
        mode == GameMode.Gauntlet && game.GauntletRun is { } run ? run.PlayerBodykitIndex : game.PlayerLoadout.SelectedBodykit;

    /// <summary>The computer dresses up for coin battles only.</summary>
    public static int FindAIBodykit(GameModel game, GameMode mode) =>
        mode == GameMode.CoinBattle ? game.ID_Bodykit_AIbot : CruiserArgs.NoBodykit;
}
