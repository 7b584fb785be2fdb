using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.Targets;

/// <summary>Targets that stand still, are where a test wants them and die on request.</summary>
internal static class TestTarget
{
    public static ITarget Create(TargetType type = TargetType.Ships, Faction faction = Faction.Reds, float x = 0) =>
        Create<ITarget>(type, faction, x);

    public static T Create<T>(TargetType type, Faction faction = Faction.Reds, float x = 0) where T : class, ITarget
    {
        T target = Substitute.For<T>();
        target.TargetType.Returns(type);
        target.Faction.Returns(faction);
        target.AttackCapabilities.Returns([]);
        target.MoveTo(x);
        return target;
    }

    public static IUnit CreateShip(Faction faction, float x, bool isUltra = false)
    {
        IUnit ship = Create<IUnit>(TargetType.Ships, faction, x);
        ship.FacingDirection.Returns(faction == Faction.Blues ? Direction.Right : Direction.Left);
        ship.IsUltra.Returns(isUltra);
        return ship;
    }

    public static void MoveTo(this ITarget target, float x)
    {
        ITransform transform = Substitute.For<ITransform>();
        transform.Position.Returns(new Vector3(x, 0, 0));
        target.Transform.Returns(transform);
        target.Position.Returns(new Vector2(x, 0));
    }

    public static void Die(this ITarget target)
    {
        target.IsDestroyed.Returns(true);
        target.Destroyed += Raise.EventWith(target, new DestroyedEventArgs(target));
    }
}
