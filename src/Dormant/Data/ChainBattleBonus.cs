using Ironwake.Buildables.Boost;

namespace Ironwake.Data;

/// <summary>A bonus that the player may choose between two battles of a chain.</summary>
/// <param name="EngagedMessage">Shown once the bonus works.</param>
/// <param name="Value">By what the boost multiplies.</param>
public sealed record ChainBattleBonus(
    string BonusName, string Description, string EngagedMessage, BoostType Type, float Value);
