using Ironwake.Buildables.Units;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Describes a unit, alone or beside another.</summary>
public sealed class ComparableUnitDetailsController : ComparableBuildableDetails<IUnit>;
