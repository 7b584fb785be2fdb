using Ironwake.Cruisers.Slots;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>One cruiser of a board, with a camera of its own that a click on the sky around the cruiser turns on.</summary>
internal sealed class CruiserRegionController : SceneComponent, IPointerClick
{
    private CameraSwitcher _cameraSwitcher = null!;
    private Camera _camera = null!;

    public Cruiser Cruiser { get; private set; } = null!;

    /// <summary>Whether its own camera is on.</summary>
    public bool IsShown => _camera.IsEnabled;

    public void StaticInitialise()
    {
        _camera = SceneObject.GetRequiredComponentInChildren<Camera>();
        _camera.IsEnabled = false;
        Cruiser = SceneObject.GetRequiredComponentInChildren<Cruiser>();
    }

    /// <summary>Each building in turn takes all the slots of its type that are still free.</summary>
    public void Initialise(CameraSwitcher cameraSwitcher, Helper helper, IEnumerable<PrefabKeyName> buildingKeyNames)
    {
        _cameraSwitcher = cameraSwitcher;
        helper.SetupCruiser(Cruiser);
        foreach (PrefabKeyName keyName in buildingKeyNames)
        {
            IBuildableWrapper<IBuilding> prefab =
                PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeyHelper.GetPrefabKey<BuildingKey>(keyName));
            foreach (Slot slot in Cruiser.SlotAccessor.GetFreeSlots(prefab.Buildable.SlotSpecification.SlotType))
                Cruiser.ConstructBuilding(prefab, slot);
        }
    }

    public void OnPointerClick(PointerEvent pointer) => _cameraSwitcher.ActiveCamera = _camera;
}
