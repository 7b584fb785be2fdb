using Ironwake.Data;
using Ironwake.Scenes.Test.Campaign;

namespace Ironwake.Scenes.Test.Battles;

/// <summary>Makes way for the game's own battle scene.</summary>
internal sealed class RealBattleTestGod(Mission mission) : SceneComponent
{
    protected override void OnFirstFrame()
    {
        mission.Reach(DataProvider.GameModel);
        GameHost.Current.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
    }
}
