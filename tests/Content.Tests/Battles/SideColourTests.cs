using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes;
using Ironwake.Cruisers;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

public sealed class SideColourTests : BattleFixture
{
    [Theory]
    [InlineData(Faction.Blues)]
    [InlineData(Faction.Reds)]
    public void ColoursGoByWhoseSideThisDeviceIsOn(Faction own)
    {
        Role = BattleRole.Lone with { OwnFaction = own };
        StartWithoutOpponent();

        // The second gun fires the first one's shell again, out of the pool.
        AssertColours(Player, SideLooks.Own);
        AssertColours(Enemy, SideLooks.Enemy);
    }

    [Theory]
    [InlineData(Faction.Blues)]
    [InlineData(Faction.Reds)]
    public void AnAircraftsVapourAgreesWithItsLights(Faction own)
    {
        Role = BattleRole.Lone with { OwnFaction = own };
        StartWithoutOpponent();

        foreach (Cruiser side in new[] { Player, Enemy })
        {
            Unit fighter = ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(Units.Fighter).Buildable, new Vector2(0, 8), side);
            SceneObject plainTrail = fighter.SceneObject.AddChild("PlainTrail");
            plainTrail.AddComponent(new TrailRenderer()).SceneObject.AddComponent(new PlayerBasedTrail());
            Run(0.1f);

            Assert.Equal(side == Player, IsBlue(fighter.SceneObject.GetChild(AircraftController.TRAIL_NAME)));
            Assert.Equal(side.Faction == Faction.Blues, IsBlue(plainTrail));
        }

        static bool IsBlue(SceneObject trail) => trail.GetRequiredComponent<TrailRenderer>().Colours.Evaluate(0.5f) is var colour && colour.B > colour.R;
    }

    private void AssertColours(Cruiser side, Colour expected)
    {
        IBuilding gun = Build(side, Buildings.Artillery);
        RunUntil(() => FindShell() is not null, seconds: 20);

        Assert.Equal(expected, gun.StageObject.Parent!.GetChild("HealthBar").GetRequiredComponentInChildren<FillImage>().Tint);
        ProjectileControllerBase shell = FindShell()!;
        Assert.Contains(expected, shell.SceneObject.GetRequiredComponent<TrailRenderer>().Colours.Keys.ToArray().Select(key => key.Colour));
        shell.RemoveFromScene();
        gun.Destroy();

        ProjectileControllerBase? FindShell() => Host.Scenes.Active.Roots
            .Select(root => root.GetComponent<ProjectileControllerBase>())
            .FirstOrDefault(shell => shell?.Parent == gun);
    }
}
