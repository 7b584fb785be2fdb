using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;

namespace Ironwake.Bench.Battles;

/// <summary>One drawn game of several in this process, which times its own frames.</summary>
public sealed class BenchDevice : PvP.Tests.GameDevice
{
    private Force[] _forces = [];

    public BenchDevice() : base(isDrawn: true) => Host.Screen.Resize(new Vector2(1920, 1080));

    public BattleGod? God => Host.Scenes.Active.Find<BattleGod>();

    /// <summary>Shows the whole sea. Where the battle is simulated, both sides come to full strength.</summary>
    public void FillSea()
    {
        (Cruiser own, Cruiser enemy) = (God!.PlayerCruiser, God.EnemyCruiser);
        God.CameraComponents.CameraFocuser.FocusOnOverview();
        foreach (Cruiser cruiser in (Cruiser[])[own, enemy])
        {
            cruiser.MakeInvincible();

            // Buildings have to share slots, and a guest takes none on a slot that is taken.
            cruiser.BuildingStarted += (_, e) => cruiser.SlotAccessor.GetSlot(e.StartedBuilding)!.SetBuilding(null);
        }

        if (!God.Role.IsSimulating)
            return;

        _forces = [new(own, enemy, FullBattleBenchmark.Toughness), new(enemy, own, FullBattleBenchmark.Toughness)];
        foreach (Force force in _forces)
            FullBattleBenchmark.Muster(force, Constants.POPULATION_LIMIT);
    }

    /// <returns>The processor time in milliseconds, draw list included.</returns>
    public double TimeFrame()
    {
        double start = ThreadClock.NowInMs;
        foreach (Force force in _forces)
            force.ReplaceLosses();
        Host.Advance();
        Host.Drawing.BuildFrame();
        return ThreadClock.NowInMs - start;
    }
}
