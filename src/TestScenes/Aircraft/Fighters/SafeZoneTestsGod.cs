using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>A fighter whose target flies in and out of its zone.</summary>
internal sealed class SafeZoneTestsGod : TargetingTestsGod
{
    public required Rectangle SafeZone { get; init; }

    protected override Rectangle Zone => SafeZone;
}
