using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.BattleScene.Buttons.Filters;

/// <summary>The enemy's cruiser and buildings can be made the target.</summary>
public sealed class ChooseTargetButtonVisibilityFilter : IFilter<ITarget>
{
    public bool IsMatch(ITarget element) =>
        element is { IsInScene: true, TargetType: TargetType.Buildings or TargetType.Cruiser }
        && element.Faction != FactoryProvider.Role.OwnFaction;

    public bool IsMatch(ITarget element, VariantPrefab? variant) => IsMatch(element);
}
