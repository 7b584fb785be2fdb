namespace Ironwake.Data.Online;

/// <summary>Prices, rules and news that change without a new version of the game.</summary>
public interface IRemoteConfiguration
{
    /// <summary>Takes over the newest values, and tells whether that worked.</summary>
    Task<bool> FetchAsync();
}
