using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;
using Ironwake.Tests.Utils.Fetchers;
using Ironwake.Utils;
using NSubstitute;

namespace Ironwake.Tests.Projectiles;

/// <summary>A scene in which projectiles meet targets that have nothing but a shape and health.</summary>
public abstract class ProjectileFixture : TemplateFixture
{
    protected ProjectileFixture()
    {
        foreach (ExplosionType type in Enum.GetValues<ExplosionType>())
            Register<ExplosionController>(StaticPrefabKeys.Explosions.GetKey(type));
    }

    /// <summary>The places at which something has exploded, in order.</summary>
    protected IEnumerable<Vector2> Explosions => Host.Scenes.Active.Roots
        .Where(root => root.GetComponent<ExplosionController>() is not null)
        .Select(root => root.Transform.Position2D);

    protected T Create<T>(T controller) where T : ProjectileControllerBase
    {
        Host.Scenes.Active.Add(Build(controller));
        controller.Initialise();
        return controller;
    }

    /// <summary>The tree of a projectile's template.</summary>
    protected static SceneObject Build(ProjectileControllerBase controller)
    {
        SceneObject projectile = new("Projectile") { Layer = PhysicsLayers.PROJECTILES };
        projectile.AddComponent<Body>();
        projectile.AddComponent(new CircleShape(0.05f));
        projectile.AddComponent<TestTrail>();
        SceneObject hull = projectile.AddChild("Hull");
        hull.AddComponent(new BoxShape(new Vector2(0.5f, 0.2f)));
        hull.AddComponent(new RocketTarget(maxHealth: 10));
        projectile.AddComponent(controller);
        return projectile;
    }

    protected ITarget CreateTarget(float x, float health = 100, float y = 0, Faction faction = Faction.Reds, float width = 0.2f)
    {
        SceneObject carrier = Host.Scenes.Active.Create("Target");
        carrier.Transform.Position2D = new Vector2(x, y);
        carrier.AddComponent(new BoxShape(new Vector2(width, 1)));

        ITarget target = Targets.TestTarget.Create(faction: faction, x: x);
        target.StageObject.Returns(carrier);
        target.Position.Returns(new Vector2(x, y));
        target.Health.Returns(health);
        target.When(t => t.TakeDamage(Arg.Any<float>(), Arg.Any<ITarget>(), Arg.Any<bool>(), Arg.Any<bool>())).Do(call =>
        {
            float left = MathF.Max(target.Health - call.ArgAt<float>(0), 0);
            target.Health.Returns(left);
            target.IsDestroyed.Returns(left == 0);
        });
        carrier.AddComponent(new TestProxy(target));
        return target;
    }

    protected static ProjectileActivationArgs Launch(
        ProjectileStats stats, Vector2? velocity = null, ITarget? parent = null, ITarget? target = null, Vector3 position = default) =>
        new(position, stats, velocity ?? new Vector2(60, 0), new FactionTargetFilter(Faction.Reds), parent, Target: target);

    private sealed class TestProxy(ITarget target) : SceneComponent, ITargetProxy
    {
        public ITarget Target { get; } = target;
    }

    private sealed class TestTrail : SceneComponent, IProjectileTrail
    {
        public void Initialise() { }

        public void ShowAllEffects() { }

        public void HideEffects() { }
    }
}
