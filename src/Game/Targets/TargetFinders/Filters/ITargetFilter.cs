using Ironwake.Buildables;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Tells which targets count.</summary>
public interface ITargetFilter : IFilter<ITarget>;
