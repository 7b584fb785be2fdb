using Ironwake.Buildables;

namespace Ironwake.Utils.Sorting;

/// <summary>Puts buildings or units into the order in which menus show them.</summary>
public interface IBuildableSorter<TBuildable> where TBuildable : class, IBuildable
{
    /// <summary>A new list; what ranks the same keeps its order.</summary>
    List<IBuildableWrapper<TBuildable>> Sort(IReadOnlyList<IBuildableWrapper<TBuildable>> buildables);
}
