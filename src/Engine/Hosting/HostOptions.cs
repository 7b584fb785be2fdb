using Ironwake.Engine.Storage;

namespace Ironwake.Engine;

/// <summary>What a host can be given at its start.</summary>
public sealed record HostOptions
{
    /// <summary>The date and time at which the run begins; a fixed one if left out.</summary>
    public DateTimeOffset StartTime { get; init; } = DateTimeOffset.UnixEpoch;

    /// <summary>Where lasting files lie. Without one the run gets a folder that is removed at its end.</summary>
    public PersistentFolder? Folder { get; init; }

    /// <summary>Part of the preferences' file name, for runs that share a folder and must not share those.</summary>
    public string? PreferencesSuffix { get; init; }

    /// <summary>
    /// Whether anybody will ask for a picture. If not, the host leaves out <see cref="SceneComponent.OnShow"/>, and the
    /// game goes the same way, only faster.
    /// </summary>
    public bool IsDrawn { get; init; } = true;
}
