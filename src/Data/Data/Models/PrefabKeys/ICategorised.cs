namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>The key of something that belongs to a category.</summary>
public interface ICategorised<out TCategory> where TCategory : struct, Enum
{
    TCategory Category { get; }
}
