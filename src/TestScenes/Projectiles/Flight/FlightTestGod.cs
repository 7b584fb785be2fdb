/*
 * Holds what flights at a single target share: the target, the stats, the filter and shooter made
 * from them, and a count of hits. Subclasses either call Launch on a placed projectile after the
 * base setup, or pass SpawnerArgs to a spawner.
 */
using Ironwake.Content.Recipes;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>Projectiles that no weapon has fired, on their way to the only thing that they can hit.</summary>
internal abstract class FlightTestGod<TTarget> : TestGodBase where TTarget : IBuildable
{
    private const string ImpactSound = "Explosions/small";

    public required TTarget Target { get; init; }

    public required ProjectileStats Stats { get; init; }

    public int NumOfHits { get; private set; }

    /// <summary>
    /// Made at first use, because Target is not set yet when field initialisers run.
    /// </summary>
    protected ITargetFilter TargetFilter => field ??= new ExactMatchTargetFilter { Target = Target };

    protected ITarget Shooter => field ??= new NonSceneBehaviourTarget { Faction = Faction.Reds, StageObject = SceneObject };

    protected ProjectileSpawnerArgs SpawnerArgs => new(Shooter, Stats, Right.CruiserSpecificFactories, Right.EnemyCruiser);

    protected override void Setup(Helper helper)
    {
        Begin(Target, Left);
        // Counts damage events, whatever their size, so even a very weak projectile registers.
        Target.Damaged += (_, _) => NumOfHits++;
    }

    protected void Launch(ProjectileControllerBase projectile, Vector2 velocityInMPerS)
    {
        projectile.Initialise();
        projectile.Activate(new ProjectileActivationArgs(
            projectile.Position, Stats, velocityInMPerS, TargetFilter, Shooter, Sounds.Find(ImpactSound), Target));
    }
}
