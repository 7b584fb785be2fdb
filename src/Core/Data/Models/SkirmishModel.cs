using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static.Strategies;

namespace Ironwake.Data.Models;

/// <summary>
/// What the player chose for the last skirmish. A cruiser or strategy that was left to chance is the one drawn.
/// </summary>
/// <param name="BackgroundLevelNum">The campaign level whose music and sky the skirmish borrows.</param>
public sealed record SkirmishModel(
    Difficulty Difficulty,
    bool WasRandomPlayerCruiser,
    HullKey PlayerCruiser,
    bool WasRandomAICruiser,
    HullKey AICruiser,
    bool WasRandomStrategy,
    StrategyType AIStrategy,
    int BackgroundLevelNum) : ISavedModel
{
    public Difficulty Difficulty { get; private set; } = Difficulty;

    public void OnLoaded()
    {
        if (Difficulty == Difficulty.Easy)
            Difficulty = Difficulty.Normal;
    }
}

/// <summary>What the player chose for the coming coin battle.</summary>
public sealed record CoinBattleModel(Difficulty Difficulty, HullKey PlayerCruiser);
