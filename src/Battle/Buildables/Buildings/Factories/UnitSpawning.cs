using System.Numerics;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>Says whether a factory may begin its next unit now.</summary>
public interface IUnitSpawnDecider
{
    /// <param name="unitToSpawn">The template of the chosen kind.</param>
    bool CanSpawnUnit(IUnit unitToSpawn);
}

/// <summary>Agrees when all its deciders do. Those after the first that refuses aren't asked.</summary>
public sealed class CompositeSpawnDecider(params IUnitSpawnDecider[] spawnDeciders) : IUnitSpawnDecider
{
    public bool CanSpawnUnit(IUnit unitToSpawn)
    {
        foreach (IUnitSpawnDecider decider in spawnDeciders)
        {
            if (!decider.CanSpawnUnit(unitToSpawn))
                return false;
        }

        return true;
    }
}

/// <summary>Makes a short break between two units, but answers a new choice at once.</summary>
public sealed class CooldownSpawnDecider(UnitSpawnTimer unitSpawnTimer) : IUnitSpawnDecider
{
    private const float MIN_BUILD_BREAK_IN_S = 0.5f;

    public bool CanSpawnUnit(IUnit unitToSpawn) =>
        unitSpawnTimer.TimeSinceUnitWasChosenInS < MIN_BUILD_BREAK_IN_S
        || unitSpawnTimer.TimeSinceFactoryWasClearInS > MIN_BUILD_BREAK_IN_S;
}

/// <summary>Waits until no finished unit of the factory's category, of either side, is in the way.</summary>
public sealed class SpaceSpawnDecider(IFactory factory, IUnitSpawnPositionFinder unitSpawnPositionFinder) : IUnitSpawnDecider
{
    private const float SPAWN_RADIUS_MULTIPLIER = 1.2f;
    private const float NoSizeInM = 0.01f;
    private const float LeastGuessedSizeInM = 1;
    private const int OverlapBufferSize = 256;

    private readonly Shape[] _overlaps = new Shape[OverlapBufferSize];

    public bool CanSpawnUnit(IUnit unitToSpawn)
    {
        float size = LongerSide(unitToSpawn.Size);
        if (size <= NoSizeInM)
            size = Math.Max(LongerSide(factory.Size), LeastGuessedSizeInM);

        Vector2 position = unitSpawnPositionFinder.FindSpawnPosition(unitToSpawn).AsVector2();
        int count = GameHost.Current.Physics.OverlapCircle(position, size * SPAWN_RADIUS_MULTIPLIER, _overlaps, factory.UnitLayerMask);
        foreach (Shape shape in _overlaps.AsSpan(0, count))
        {
            if (shape.SceneObject.GetComponent<ITargetProxy>()?.Target is IUnit { IsDestroyed: false, BuildableState: BuildableState.Completed } unit
                && unit.Category == factory.UnitCategory)
            {
                return false;
            }
        }

        return true;
    }

    private static float LongerSide(Vector2 size) => Math.Max(size.X, size.Y);
}

/// <summary>Waits while the cruiser has as many units as it may.</summary>
public sealed class PopulationLimitSpawnDecider(ICruiserUnitMonitor unitMonitor, int populationLimit) : IUnitSpawnDecider
{
    public bool CanSpawnUnit(IUnit unitToSpawn) => unitMonitor.AliveUnits.Count < populationLimit;
}

/// <summary>Knows how long ago things happened in a factory.</summary>
public sealed class UnitSpawnTimer
{
    private readonly ITime _time;
    private float _timeWhenFactoryWasClearInS = float.MinValue;
    private float _timeWhenUnitWasChosenInS = float.MinValue;

    public UnitSpawnTimer(IFactory factory, ITime time)
    {
        _time = time;
        factory.NewUnitChosen += (_, _) => _timeWhenUnitWasChosenInS = _time.TimeSinceGameStartInS;
        factory.UnitCompleted += OnFactoryClear;
        factory.UnitUnderConstructionDestroyed += OnFactoryClear;
    }

    /// <summary>Since the last unit was completed, or lost unfinished.</summary>
    public float TimeSinceFactoryWasClearInS => _time.TimeSinceGameStartInS - _timeWhenFactoryWasClearInS;

    public float TimeSinceUnitWasChosenInS => _time.TimeSinceGameStartInS - _timeWhenUnitWasChosenInS;

    private void OnFactoryClear(object? sender, EventArgs e) => _timeWhenFactoryWasClearInS = _time.TimeSinceGameStartInS;
}

/// <summary>Says where in the world a factory builds a unit.</summary>
public interface IUnitSpawnPositionFinder
{
    Vector3 FindSpawnPosition(IUnit unitToSpawn);
}

/// <summary>A little above the factory's roof.</summary>
public sealed class AirFactorySpawnPositionFinder(IFactory factory) : IUnitSpawnPositionFinder
{
    private const float FactoryHeights = 0.7f;

    public Vector3 FindSpawnPosition(IUnit unitToSpawn) =>
        factory.Transform.Position + new Vector3((FactoryHeights * factory.Size.Y + unitToSpawn.Size.Y / 2) * factory.Transform.Up, 0);
}

/// <summary>In the water a little before the factory, however high that stands.</summary>
public sealed class NavalFactorySpawnPositionFinder(IFactory factory) : IUnitSpawnPositionFinder
{
    private const float FactoryWidths = 0.6f;

    public Vector3 FindSpawnPosition(IUnit unitToSpawn)
    {
        float distance = FactoryWidths * factory.Size.X + unitToSpawn.Size.X / 2;
        Vector3 position = factory.Transform.Position;
        return position with
        {
            X = position.X + (factory.Transform.Right.X >= 0 ? distance : -distance),
            Y = Constants.WATER_LINE + unitToSpawn.YSpawnOffset,
        };
    }
}
