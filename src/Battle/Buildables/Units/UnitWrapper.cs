namespace Ironwake.Buildables.Units;

/// <summary>The template object around a unit.</summary>
public sealed class UnitWrapper : BuildableWrapper<IUnit>;
