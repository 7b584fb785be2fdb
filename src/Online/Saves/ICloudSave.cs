namespace Ironwake.Online;

/// <summary>Texts that the server keeps for the player, by key.</summary>
public interface ICloudSave
{
    /// <summary>The texts of those keys that exist.</summary>
    Task<Dictionary<string, string>> Load(IReadOnlyCollection<string> keys);

    /// <summary>Stores the texts, whatever was there.</summary>
    Task Put(IReadOnlyDictionary<string, string> values);

    Task Delete(string key);

    Task<List<string>> Keys();
}
