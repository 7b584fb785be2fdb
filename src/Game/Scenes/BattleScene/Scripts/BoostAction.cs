using Ironwake.Buildables.Boost;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>A boost that a script gives to a whole side, or takes from it.</summary>
/// <param name="BoostAmount">The factor; 1 changes nothing.</param>
public sealed record BoostAction(BoostOp Operation, BoostType BoostType, float BoostAmount = 1)
{
    public override string ToString() => $"{{\n\tOperation: {Operation}\n\tBoostType: {BoostType}\n\tBoostAmount: {BoostAmount}\n}}";
}
