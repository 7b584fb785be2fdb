using Ironwake.Cruisers;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Describes a hull.</summary>
public sealed class CruiserDetailsController : ItemDetails<ICruiser>;
