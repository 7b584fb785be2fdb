using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>A coin battle is set up like the campaign's battle on the selected level.</summary>
public sealed class CoinBattleHelper(IDeferrer deferrer) : NormalHelper(deferrer);
