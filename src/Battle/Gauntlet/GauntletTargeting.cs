using Ironwake.Buildables;
using Ironwake.Data;

namespace Ironwake.Gauntlet;

/// <summary>In a Gauntlet battle ships come in waves, so whatever hits things on the water may hit them too.</summary>
public static class GauntletTargeting
{
    /// <summary>The given types, with ships added if a Gauntlet battle asks for it.</summary>
    public static IReadOnlyList<TargetType> ExpandSurfaceCapabilities(IReadOnlyList<TargetType> capabilities)
    {
        bool hitsSurface = capabilities.Contains(TargetType.Cruiser) || capabilities.Contains(TargetType.Buildings);
        if (ApplicationModel.Mode != GameMode.Gauntlet || !hitsSurface || capabilities.Contains(TargetType.Ships))
            return capabilities;

        return [.. capabilities, TargetType.Ships];
    }
}
