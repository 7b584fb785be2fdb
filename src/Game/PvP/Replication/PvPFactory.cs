using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Replication;

/// <summary>Gives the guest what a factory makes, and whether it rests. Its units come by themselves.</summary>
public sealed class PvPFactory(Factory building, PvPPrefabFactory factory) : PvPBuilding(building, factory)
{
    private NetCall<string> _newUnitChosen = null!;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => building.IsUnitPaused.Value, ShowPause);
        _newUnitChosen = registry.ToGuests<string>(ShowChoice);
        building.NewUnitChosen += OnNewUnitChosen;
    }

    private void OnNewUnitChosen(object? sender, EventArgs e)
    {
        if (IsHost)
            _newUnitChosen.Send(building.UnitWrapper!.Buildable.PrefabName);
    }

    private void ShowChoice(string unit)
    {
        UnitKey key = PvPStaticPrefabKeys.PvPUnits.FirstOrDefault(key => key.PrefabName == unit && key.UnitCategory == building.UnitCategory)
            ?? throw new NetProtocolException("The unit is none that the factory makes.");
        building.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(key));
        Drones.Show();
    }

    private void ShowPause(bool isPaused)
    {
        if (isPaused)
            building.PauseBuildingUnit();
        else
            building.ResumeBuildingUnit();
    }
}
