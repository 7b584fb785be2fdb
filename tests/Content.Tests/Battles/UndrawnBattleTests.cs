using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class UndrawnBattleTests
{
    [Fact]
    public void ASeededBattleGoesTheSameWayWhetherOrNotItIsDrawn()
    {
        List<string> drawn = Fight(isDrawn: true);

        Assert.Contains(drawn, second => second.Contains("Missile"));
        Assert.Equal(drawn, Fight(isDrawn: false));
    }

    private static List<string> Fight(bool isDrawn)
    {
        using Battle battle = new(isDrawn);
        return battle.Fight();
    }

    private sealed class Battle(bool isDrawn) : BattleFixture(isDrawn)
    {
        private const int LengthInS = 120;

        private readonly bool _isDrawn = isDrawn;

        /// <summary>For each second: the hulls' health, the next random number, and all but explosions that is out of its pool.</summary>
        public List<string> Fight()
        {
            Start();
            Arm(Player, Units.Frigate, Units.Fighter, Buildings.Artillery, Buildings.SamSite);
            Arm(Enemy, Units.AttackBoat, Units.Bomber, Buildings.RocketLauncher, Buildings.TeslaCoil);

            List<string> course = [];
            for (int second = 0; second < LengthInS; second++)
            {
                Run(1);
                if (_isDrawn)
                    Host.Drawing.BuildFrame();
                IEnumerable<string> active = Host.Scenes.Active.Roots
                    .Where(root => root.IsActive && root.GetComponent<ExplosionController>() is null)
                    .Select(Describe);
                course.Add($"{Player.Health} {Enemy.Health} {RandomGenerator.Value} {string.Join(", ", active)}");
            }

            return course;
        }

        private static string Describe(SceneObject root) => $"{root.Name} {root.Transform.Position2D}";

        private static void Arm(Cruiser cruiser, UnitKey ship, UnitKey aircraft, params BuildingKey[] weapons)
        {
            Build(cruiser, Buildings.DroneStation8);
            ((IFactory)Build(cruiser, Buildings.NavalFactory)).StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(ship));
            ((IFactory)Build(cruiser, Buildings.AirFactory)).StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(aircraft));
            foreach (BuildingKey weapon in weapons)
                Build(cruiser, weapon);
        }
    }
}
