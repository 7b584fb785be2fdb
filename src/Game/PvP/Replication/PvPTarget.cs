using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Battle;

namespace Ironwake.PvP.Replication;

/// <summary>Gives the guest a target's health, its hits and its destruction. By itself it serves a shield.</summary>
public class PvPTarget(Target target) : NetComponent
{
    /// <summary>No object has this id, and it is short on the wire.</summary>
    private const ulong Nobody = 0;

    private NetVar<int> _health = null!;
    private NetCall<(bool WasShotDown, ulong Source)> _destroyed = null!;
    private byte _numOfHits;

    public Target Target { get; } = target;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        // Whole points, rounded up: what lives never reads as dead.
        _health = registry.Poll(() => (int)MathF.Ceiling(Target.Health), _ => ShowHealth());

        // Only a shield shows from where it was hit.
        registry.Poll(() => (Count: _numOfHits, Source: Target.IsShield ? IdOf(Target.LastDamagedSource) : Nobody)).Changed += ShowHit;
        _destroyed = registry.ToGuests<(bool WasShotDown, ulong Source)>(end => Target.ShowDestruction(end.WasShotDown, Find(end.Source)));
        Target.Damaged += (_, _) => _numOfHits++;
        Target.Destroyed += OnTargetDestroyed;
    }

    protected void ShowHealth()
    {
        if (_health.Value > 0)
            Target.ShowHealth(_health.Value);
    }

    /// <summary>Runs on the host, before the guest is told.</summary>
    protected virtual void OnDestroyed() { }

    private static ulong IdOf(ITarget? source) =>
        source.Exists() && source.StageObject.GetComponent<PvPTarget>() is { IsSpawned: true } known ? known.Object.Id : Nobody;

    private static Target? Find(ulong id) =>
        NetSession.Current?.Objects?.Find(id)?.SceneObject.GetComponentInChildren<PvPTarget>()?.Target;

    private void ShowHit((byte Count, ulong Source) before, (byte Count, ulong Source) now)
    {
        if (now.Count != before.Count && !Target.IsDestroyed)
            Target.ShowHit(Find(now.Source));
    }

    private void OnTargetDestroyed(object? sender, DestroyedEventArgs e)
    {
        // What leaves with health left is only despawned.
        if (!IsHost || !Target.IsDestroyed)
            return;

        OnDestroyed();
        _destroyed.Send((Target.WasShotDown, IdOf(Target.LastDamagedSource)));
    }
}

/// <summary>Gives the guest a cruiser's crew and the repair of its hull.</summary>
public sealed class PvPCruiser(Cruiser cruiser, PvPPrefabFactory factory) : PvPTarget(cruiser)
{
    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        CruiserStatus status = cruiser.Status;
        registry.Poll(() => status.NumOfDrones.Value, ShowNumOfDrones);
        registry.Poll(() => status.AreDronesIdle.Value, areIdle => status.AreDronesIdle.Value = areIdle);
        registry.Poll(() => status.IsPopulationLimitReached.Value, isReached => status.IsPopulationLimitReached.Value = isReached);
        _ = new PvPDrones(registry, () => cruiser.RepairManager.FindDroneConsumer(cruiser));
    }

    protected override void OnNetworkSpawn()
    {
        if (IsGuest)
        {
            cruiser.Destroyed += TakeBuildingsAlong;
            return;
        }

        cruiser.BuildingStarted += (_, e) => factory.Spawn(e.StartedBuilding);
        cruiser.UnitMonitor.UnitStarted += (_, e) => factory.Spawn(e.StartedUnit);
    }

    protected override void OnDestroyed() => PvPBattleSceneGodServer.AddLoss(cruiser, cruiser.TargetType, (int)cruiser.MaxHealth);

    private void ShowNumOfDrones(int numOfDrones) =>
        cruiser.Status.NumOfDrones.Value = cruiser.DroneManager.NumOfDrones = PvPDrones.Limit(numOfDrones);

    /// <summary>They hang on the hull, and are gone with it before the host's word of them comes.</summary>
    private void TakeBuildingsAlong(object? sender, DestroyedEventArgs e)
    {
        // First, or the winner's fog would close with what goes down here.
        factory.CruiserOf(Faction.Blues).DisposeFogOfWarManager();
        factory.CruiserOf(Faction.Reds).DisposeFogOfWarManager();
        foreach (Building building in cruiser.BuildingMonitor.AliveBuildings.OfType<Building>().ToList())
            building.ShowDestruction(wasShotDown: false);
    }
}
