using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Projectiles.Stats;
using Ironwake.Utils.Factories;

namespace Ironwake.Projectiles.Spawners;

/// <summary>What a weapon tells its spawner once.</summary>
/// <param name="Parent">The shooter.</param>
public sealed record ProjectileSpawnerArgs(
    ITarget Parent, ProjectileStats ProjectileStats, CruiserSpecificFactories CruiserSpecificFactories, ICruiser EnemyCruiser);
