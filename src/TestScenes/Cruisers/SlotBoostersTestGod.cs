using Ironwake.Buildables.Boost;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>Boosts every slot of the scene twice. A slot shows that only under a building, so each gets an unseen one.</summary>
internal sealed class SlotBoostersTestGod : SceneComponent
{
    public List<Slot> Slots => SceneObject.Scene!.FindAll<Slot>();

    protected override void OnCreated()
    {
        ICruiser cruiser = StandIn.For<ICruiser>();
        IBoostProvider boostProvider = StandIn.For<IBoostProvider>();
        IBuilding building = StandIn.For<IBuilding>()
            .Answer(standIn => standIn.IsBoostable, true)
            .Answer(standIn => standIn.HealthBar, PrefabFactory.GetBuildingWrapperPrefab(Buildings.ShipTurret).Buildable.HealthBar);
        foreach (Slot slot in Slots)
        {
            slot.Initialise(cruiser, number: 0, []);
            slot.SetBuilding(building);
            slot.BoostProviders.Add(boostProvider);
            slot.BoostProviders.Add(boostProvider);
        }
    }
}
