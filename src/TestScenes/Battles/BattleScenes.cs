using Ironwake.Data;
using Ironwake.Scenes.Test.Campaign;

namespace Ironwake.Scenes.Test.Battles;

/// <summary>The battles that have a script or a boss, to be played without the way there.</summary>
internal sealed class BattleScenes() : SceneFamily("Battles")
{
    public override IEnumerable<TestScene> Describe() =>
        Mission.All.Where(HasScriptOrBoss).Select(mission => Scene(mission.Name, _ => new RealBattleTestGod(mission)));

    private static bool HasScriptOrBoss(Mission mission) =>
        mission.Enemy == Hulls.ManOfWarBoss || mission.Enemy == Hulls.DerivozaBoss
        || (mission.Mode == GameMode.Campaign ? StaticData.Levels[mission.Number - 1].HasSequencer : StaticData.SideQuests[mission.Number].HasSequencer);
}
