using Ironwake.Buildables.Units;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Describes a ship or an aircraft.</summary>
public class UnitDetailsController : ItemDetails<IUnit>;
