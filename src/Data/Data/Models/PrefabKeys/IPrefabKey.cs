namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names an object template.</summary>
public interface IPrefabKey
{
    /// <summary>Where the template lies below the asset root, without a file ending.</summary>
    string PrefabPath { get; }

    /// <summary>The template's file name.</summary>
    string PrefabName { get; }
}
