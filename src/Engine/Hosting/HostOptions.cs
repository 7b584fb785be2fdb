using Ironwake.Engine.Storage;

namespace Ironwake.Engine;

/// <summary>What a host can be given at its start.</summary>
public sealed record HostOptions
{
    /// <summary>Whether the date is the machine's. Otherwise every run begins at the same one.</summary>
    public bool UsesMachineDate { get; init; }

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
