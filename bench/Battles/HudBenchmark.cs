using Ironwake.Buildables.Buildings;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Bench.Battles;

/// <summary>A quiet battle with its draw list, once with every panel of the display open and once without the display.</summary>
internal sealed class HudBenchmark : IBenchmark
{
    private const int WarmUpInS = 30;

    public string Name => "hud";

    public void Run(Table table)
    {
        Measure(hasHud: true);
        FrameCosts with = Measure(hasHud: true);
        FrameCosts without = Measure(hasHud: false);

        table.Add("what the display adds to a frame", with.MeanInMs - without.MeanInMs, "ms");
        table.Add("  garbage", with.BytesPerFrame - without.BytesPerFrame, "bytes a frame");
    }

    private static FrameCosts Measure(bool hasHud)
    {
        using RunningBattle battle = new(isDrawn: true, hasOpponent: false);
        battle.TakeOverBothSides(Force.Immortal);

        BattleSceneGod god = battle.God;
        god.UIManager.SelectBuildingGroup(BuildingCategory.Factory);
        god.UIManager.ShowCruiserDetails(god.PlayerCruiser);
        god.Hud.RightPanel.InformatorPanel.ExtendedPanel.Show();
        god.Hud.NavigationButtons.SceneObject.GetComponentInParents<Canvas>()!.SceneObject.IsActive = hasHud;

        FrameCosts.Measure(battle, WarmUpInS, Frame);
        return FrameCosts.MeasureBest(battle, Frame);

        void Frame()
        {
            battle.Advance();
            battle.BuildFrame();
        }
    }
}
