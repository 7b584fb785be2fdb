using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Static;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests;

public sealed class EffectContentTests : ContentFixture
{
    private const float LongestInS = 12;

    [Fact]
    public void EveryExplosionAndSinkingShipEndsByItself()
    {
        HashSet<string> unfinished = [];
        foreach (ExplosionType type in Enum.GetValues<ExplosionType>())
            Watch(type.ToString(), PrefabFactory.ShowExplosion(type, Vector3.Zero));
        foreach (ShipDeathType type in Enum.GetValues<ShipDeathType>())
            Watch(type.ToString(), PrefabFactory.ShowShipDeath(type, Vector3.Zero, Faction.Reds));

        Run(LongestInS);
        Assert.Empty(unfinished);

        void Watch(string name, IPoolable<Vector3> effect)
        {
            unfinished.Add(name);
            effect.Deactivated += (_, _) => unfinished.Remove(name);
        }
    }
}
