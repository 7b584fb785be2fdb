using Ironwake.Buildables;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.UI.Filters;

namespace Ironwake.UI.BattleScene.Buttons.Filters;

/// <summary>Lets through what the cruiser has drones enough for, whether or not they are at work.</summary>
public sealed class AffordableBuildableFilter(ICruiserStatus status) : IBroadcastingFilter<IBuildable>
{
    public event EventHandler? PotentialMatchChange
    {
        add => status.NumOfDrones.ValueChanged += value;
        remove => status.NumOfDrones.ValueChanged -= value;
    }

    public bool IsMatch(IBuildable element) => IsMatchWithExtraDrones(element, 0);

    public bool IsMatch(IBuildable element, VariantPrefab? variant) => IsMatchWithExtraDrones(element, variant?.StatVariant.DroneNum ?? 0);

    public bool IsMatchWithExtraDrones(IBuildable buildable, int extraDrones) =>
        status.NumOfDrones.Value >= buildable.NumOfDronesRequired + extraDrones;
}
