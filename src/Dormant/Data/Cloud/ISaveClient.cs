namespace Ironwake.Data.Cloud;

/// <summary>Keeps values of any type by key.</summary>
public interface ISaveClient
{
    Task Save(string key, object value);

    Task Save(params (string Key, object Value)[] values);

    /// <summary>The value, or its type's default if there is none to be had.</summary>
    Task<T?> Load<T>(string key);

    /// <summary>A value for each key, in their order.</summary>
    Task<IEnumerable<T?>> Load<T>(params string[] keys);

    Task Delete(string key);

    Task DeleteAll();

    bool DoesSavedGameExist();
}
