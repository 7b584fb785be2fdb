using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Replication;

/// <summary>Begins and ends the lives of a unit on the guest. Its pose comes by a <see cref="NetTransform"/>.</summary>
public abstract class PvPUnit(Unit unit, PvPPrefabFactory factory) : PvPBuildable(unit)
{
    private readonly NetVar<Origin> _origin = new();

    protected PvPPrefabFactory Factory { get; } = factory;

    /// <summary>On the host, before each spawn.</summary>
    public void NoteOrigin()
    {
        IFactory? maker = unit.FindFactory();
        _origin.Value = new Origin(unit.Faction, maker is null ? null : TargetId.Of(maker), NetPoint.Of(unit.Position), unit.VariantIndex);
    }

    public override void Release() => unit.RemoveFromScene();

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Add(_origin);
        unit.Deactivated += DespawnOnHost;
    }

    protected override void OnNetworkSpawn()
    {
        if (IsGuest)
            ShowStart(_origin.Value, Factory.CruiserOf(_origin.Value.Side));
    }

    private void ShowStart(Origin origin, Cruiser cruiser)
    {
        if (origin.Maker?.FindOn(cruiser) is Factory { UnitUnderConstruction: null } maker && maker.UnitWrapper?.Buildable.PrefabName == unit.PrefabName)
        {
            maker.StartUnit(unit);
            return;
        }

        bool isSatellite = unit.TargetType == TargetType.Satellite;
        unit.Rotation = cruiser.Rotation;
        unit.Position = origin.Position.Value;
        unit.Activate(new BuildableActivationArgs(cruiser, cruiser.CruiserSpecificFactories.EnemyCruiser, cruiser.CruiserSpecificFactories)
        {
            VariantIndex = origin.VariantIndex,
        });
        unit.StartConstruction();
        if (!isSatellite)
            cruiser.UnitMonitor.RegisterExternalUnit(unit);
    }

    /// <param name="Maker">The factory, if it comes from one.</param>
    private readonly record struct Origin(Faction Side, TargetId? Maker, NetPoint Position, int VariantIndex);
}
