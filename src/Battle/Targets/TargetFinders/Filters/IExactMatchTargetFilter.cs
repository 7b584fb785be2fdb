using Ironwake.Targets.TargetProcessors;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>A filter for the very target that it is handed.</summary>
public interface IExactMatchTargetFilter : ITargetFilter, ITargetConsumer;
