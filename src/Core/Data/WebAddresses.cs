using Ironwake.Engine;

namespace Ironwake.Data;

/// <summary>Places on the web that the game knows. A button whose address is empty is hidden.</summary>
public sealed record WebAddresses
{
    /// <summary>The address under which the content registers them.</summary>
    public const string Address = "WebAddresses";

    public static WebAddresses Current => GameHost.Current.Assets.TryLoad(Address, out WebAddresses? addresses) ? addresses : new();

    /// <summary>Where a newer version of the game can be had.</summary>
    public string Store { get; init; } = "";

    /// <summary>The invitation to the players' chat.</summary>
    public string Community { get; init; } = "";

    /// <summary>A site that answers whenever there is a connection. Without one, only the game's server is asked.</summary>
    public string Probe { get; init; } = "";

    /// <summary>The companion service, which links chat accounts and carries challenges.</summary>
    public string Companion { get; init; } = "";

    /// <summary>The domain of a provider whose servers sleep until they are asked. A companion service there gets time to wake.</summary>
    public string SleepingDomain { get; init; } = "";
}
