using Ironwake.Data.Models;

namespace Ironwake.Data.Online;

/// <summary>The online shop's record of balances and purchases.</summary>
public interface IEconomy
{
    /// <summary>Replays what was bought while the shop was out of reach, and tells whether that worked.</summary>
    Task<bool> SynchroniseAsync(GameModel game);
}
