using Ironwake.Movement;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>A unit that sails towards the enemy or lies still.</summary>
public interface IShip : IUnit, IBasicMover
{
    /// <summary>The distance at which the ship stops to fight its target.</summary>
    float OptimalArmamentRangeInM { get; }
}
