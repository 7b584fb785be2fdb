namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>
/// A template's name together with its kind, which fixes the folder. Two keys are equal when their paths are, whatever
/// their classes. The saved game stores keys.
/// </summary>
public abstract class PrefabKey(string prefabName) : IPrefabKey
{
    [NonSerialized]
    private string? _prefabPath;

    public string PrefabName { get; } = prefabName;

    public string PrefabPath => _prefabPath ??= PrefabPathPrefix + PrefabName;

    /// <summary>The template's folder, with a slash at its end.</summary>
    protected virtual string PrefabPathPrefix => "Prefabs/BattleScene/";

    public sealed override bool Equals(object? obj) => obj is PrefabKey other && PrefabPath == other.PrefabPath;

    public sealed override int GetHashCode() => PrefabPath.GetHashCode();

    public override string ToString() => $"{GetType()} {PrefabName}";
}
