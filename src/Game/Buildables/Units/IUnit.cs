namespace Ironwake.Buildables.Units;

/// <summary>A ship or an aircraft.</summary>
public interface IUnit : IBuildable
{
    UnitCategory Category { get; }
}
