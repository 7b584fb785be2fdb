using System.Numerics;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Buildables.Buildings.Factories.Spawning;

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
