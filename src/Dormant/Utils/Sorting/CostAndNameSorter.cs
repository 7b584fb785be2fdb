/*
 * Sorts buildable wrappers into a new list by three ascending keys: drones required, then build
 * time, then name.
 */
using Ironwake.Buildables;

namespace Ironwake.Utils.Sorting;

/// <summary>The cheapest first.</summary>
public sealed class CostAndNameSorter<TBuildable> : IBuildableSorter<TBuildable> where TBuildable : class, IBuildable
{
    /// <summary>
    /// OrderBy is stable, so full ties keep their input order.
    /// </summary>
    public List<IBuildableWrapper<TBuildable>> Sort(IReadOnlyList<IBuildableWrapper<TBuildable>> buildables) =>
    [
        .. buildables
            .OrderBy(static wrapper => wrapper.Buildable.NumOfDronesRequired)
            .ThenBy(static wrapper => wrapper.Buildable.BuildTimeInS)
            .ThenBy(static wrapper => wrapper.Buildable.Name),
    ];
}
