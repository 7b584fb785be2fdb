using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Buttons.Filters;

/// <summary>The player's own buildings can be deleted.</summary>
public sealed class DeleteButtonVisibilityFilter : IFilter<ITarget>
{
    public bool IsMatch(ITarget element) =>
        element is { IsInScene: true, TargetType: TargetType.Buildings } && element.Faction == FactoryProvider.Role.OwnFaction;

    public bool IsMatch(ITarget element, VariantPrefab? variant) => IsMatch(element);
}
