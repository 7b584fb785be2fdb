using Ironwake.Utils;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>A heavier bomber, which flies its runs like the light one.</summary>
public sealed class StratBomberController(AircraftSettings settings) : BomberController(settings)
{
    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_StratBomber;
}
