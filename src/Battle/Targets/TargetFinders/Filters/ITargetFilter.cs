using Ironwake.Buildables;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Tells which targets count.</summary>
public interface ITargetFilter : IFilter<ITarget>
{
    /// <summary>No target in any of these groups ever matches.</summary>
    TargetGroups RuledOut { get; }
}
