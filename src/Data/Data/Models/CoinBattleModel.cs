using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;

namespace Ironwake.Data.Models;

/// <summary>What the player chose for the coming coin battle.</summary>
public sealed record CoinBattleModel(Difficulty Difficulty, HullKey PlayerCruiser);
