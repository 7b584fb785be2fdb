using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Content.Recipes;
using Ironwake.Cruisers;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;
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
