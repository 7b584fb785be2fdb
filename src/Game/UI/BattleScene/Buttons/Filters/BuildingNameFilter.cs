using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.Filters;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.BattleScene.Buttons.Filters;

/// <summary>Lets the one building through that the tutorial asks for, whatever the drones.</summary>
public sealed class BuildingNameFilter : IBroadcastingFilter<IBuildable>
{
    private IBuilding? _permittedBuilding;

    public event EventHandler? PotentialMatchChange;

    public IPrefabKey? PermittedBuilding
    {
        set
        {
            _permittedBuilding = value is null ? null : PrefabFactory.GetBuildingWrapperPrefab(value).Buildable;
            PotentialMatchChange?.Invoke(this, EventArgs.Empty);
        }
    }

    public bool IsMatch(IBuildable element) => _permittedBuilding?.Name == element.Name;

    public bool IsMatch(IBuildable element, VariantPrefab? variant) => IsMatch(element);
}
