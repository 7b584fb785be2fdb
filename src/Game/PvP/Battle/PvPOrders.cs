using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Replication;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Battle;

/// <summary>
/// Takes the orders of both players. The host's own are carried out at once. The guest's are sent, and the host checks
/// them with the same code, against the loadout that the guest named before the battle.
/// </summary>
public sealed class PvPOrders : NetComponent, IPlayerOrders, IPrioritisedSoundPlayer
{
    // More than any hand gives. The rest of a flood is dropped.
    private const float OrdersPerS = 10;
    private const float LongestBurst = 30;

    /// <summary>All that the host may make the guest announce.</summary>
    private static readonly PrioritisedSoundKey[] Announcements =
    [
        PrioritisedSoundKeys.Events.Drones.AllFocused,
        PrioritisedSoundKeys.Events.Drones.NotEnoughDronesToFocus,
        PrioritisedSoundKeys.Events.Drones.Dispersing,
        PrioritisedSoundKeys.Events.Drones.Focusing,
    ];

    private readonly DirectOrders _own = new();
    private readonly DirectOrders _guests = new();
    private NetCall<SentLoadout> _tellGuest = null!;
    private NetCall<SentLoadout> _tellHost = null!;
    private NetCall<SentOrder> _order = null!;
    private NetCall<byte> _announce = null!;
    private Cruiser? _cruiser;
    private IUserChosenTargetHelper _weapons = null!;
    private float _allowance = LongestBurst;
    private float _lastOrderTime;

    /// <summary>Nothing until the other device has told it. It can't be changed afterwards.</summary>
    public SentLoadout? OpponentsLoadout { get; private set; }

    bool IPrioritisedSoundPlayer.Enabled { get; set; } = true;

    /// <summary>From the moment that both players are ready until a cruiser is lost.</summary>
    private bool IsFighting =>
        IsSpawned && _cruiser.IsAlive() && _cruiser.CruiserSpecificFactories.EnemyCruiser.IsAlive()
        && SynchedServerData.Instance?.AreBothPlayersReadyForBattle() == true;

    public void TellOpponent(Loadout loadout) => (IsHost ? _tellGuest : _tellHost).Send(SentLoadout.Of(loadout));

    public void TakeCommand(Cruiser cruiser, Loadout loadout, IUserChosenTargetHelper weapons)
    {
        (_cruiser, _weapons) = (cruiser, weapons);
        _own.TakeCommand(cruiser, loadout, weapons);
    }

    /// <summary>On the host, after <see cref="TakeCommand"/>.</summary>
    public void AcceptGuest(Cruiser cruiser, Loadout loadout) =>
        _guests.TakeCommand(cruiser, loadout, new TogglableUserChosenTargetHelper(_weapons, isEnabled: false));

    public void Give(Order order)
    {
        if (!IsFighting)
            return;

        if (IsHost)
        {
            _own.Give(order);
        }
        else if (order is Order.ToggleTarget toggle)
        {
            ChooseTarget(toggle);
        }
        else
        {
            ShowOutline(order);
            _order.Send(SentOrder.Of(order));
        }
    }

    /// <summary>Announces to the guest.</summary>
    void IPrioritisedSoundPlayer.PlaySound(PrioritisedSoundKey soundKey)
    {
        if (IsHost)
            _announce.Send((byte)Array.IndexOf(Announcements, soundKey));
    }

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _tellGuest = registry.ToGuests<SentLoadout>(loadout => OpponentsLoadout ??= loadout);
        _tellHost = registry.ToHost<SentLoadout>(OnLoadout);
        _order = registry.ToHost<SentOrder>(OnOrder);
        _announce = registry.ToGuests<byte>(Announce);
    }

    private static bool IsPlayerB(ulong sender) => sender == SynchedServerData.Instance?.PlayerB.ClientNetworkId.Value;

    private void OnLoadout(SentLoadout loadout, ulong sender)
    {
        if (IsPlayerB(sender))
            OpponentsLoadout ??= loadout;
    }

    private void OnOrder(SentOrder order, ulong sender)
    {
        if (IsFighting && IsPlayerB(sender) && TrySpendAllowance())
            _guests.Give(order.ToOrder());
    }

    private bool TrySpendAllowance()
    {
        float now = GameHost.Current.Clock.RealTime;
        _allowance = MathF.Min(_allowance + (now - _lastOrderTime) * OrdersPerS, LongestBurst);
        _lastOrderTime = now;
        if (_allowance < 1)
            return false;

        _allowance--;
        return true;
    }

    private void Announce(byte index)
    {
        if (IsFighting && index < Announcements.Length)
            FactoryProvider.Sound.PrioritisedSoundPlayer.PlaySound(Announcements[index]);
    }

    /// <summary>The marker shows at once, and the host is told what has come of the choice.</summary>
    private void ChooseTarget(Order.ToggleTarget toggle)
    {
        if (!_own.TryCarryOut(toggle))
            return;

        // The last choice goes first, for the host can't take a target that is lost by the time it hears of it.
        SynchedServerData record = SynchedServerData.Instance!;
        record.SetUserChosenTargetToServer(isAvailable: false, NetObject.None, Team.RIGHT);
        if (_weapons.UserChosenTarget?.StageObject.GetComponent<PvPTarget>() is { } chosen)
            record.SetUserChosenTargetToServer(isAvailable: true, chosen.Object.Id, Team.RIGHT);
    }

    private void ShowOutline(Order order)
    {
        (SlotId Slot, string? Building) site = order switch
        {
            Order.PlaceBuilding place => (place.Slot, place.Building),
            Order.UpgradeDroneStation upgrade => (upgrade.Station.Slot, upgrade.Upgrade),
            _ => default,
        };

        if (PvPStaticPrefabKeys.PvPBuildings.FirstOrDefault(key => key.PrefabName == site.Building) is { } building
            && _cruiser!.SlotAccessor.FindSlot(site.Slot) is { } slot)
        {
            Building template = (Building)PrefabFactory.GetBuildingWrapperPrefab(building).Buildable;
            PvPBuildableOutlineController.Show(template, slot, _cruiser.SlotHighlighter);
        }
    }
}

/// <summary>An order as it travels. A chosen target goes by the match record instead.</summary>
/// <param name="Subject">For a placement only its slot counts.</param>
/// <param name="Name">Of the building or unit to be made, if there is one.</param>
public readonly record struct SentOrder(SentOrder.Verb What, TargetId Subject, string Name = "")
{
    public enum Verb
    {
        Place,
        Upgrade,
        Delete,
        StartUnit,
        Pause,
        Resume,
        Focus,
        Repair,
    }

    public static SentOrder Of(Order order) => order switch
    {
        Order.PlaceBuilding place => new(Verb.Place, new TargetId(place.Slot, Placement: 0), place.Building),
        Order.UpgradeDroneStation upgrade => new(Verb.Upgrade, upgrade.Station, upgrade.Upgrade),
        Order.DeleteBuilding delete => new(Verb.Delete, delete.Building),
        Order.StartBuildingUnit start => new(Verb.StartUnit, start.Factory, start.Unit),
        Order.PauseBuildingUnit pause => new(Verb.Pause, pause.Factory),
        Order.ResumeBuildingUnit resume => new(Verb.Resume, resume.Factory),
        Order.ToggleDroneFocus focus => new(Verb.Focus, focus.Building),
        Order.ToggleRepair repair => new(Verb.Repair, repair.Damaged),
        _ => throw new ArgumentOutOfRangeException(nameof(order), order, null),
    };

    public Order ToOrder() => What switch
    {
        Verb.Place => new Order.PlaceBuilding(Subject.Slot, Name),
        Verb.Upgrade => new Order.UpgradeDroneStation(Subject, Name),
        Verb.Delete => new Order.DeleteBuilding(Subject),
        Verb.StartUnit => new Order.StartBuildingUnit(Subject, Name),
        Verb.Pause => new Order.PauseBuildingUnit(Subject),
        Verb.Resume => new Order.ResumeBuildingUnit(Subject),
        Verb.Focus => new Order.ToggleDroneFocus(Subject),
        Verb.Repair => new Order.ToggleRepair(Subject),
        _ => throw new InvalidOperationException($"There is no order {What}."),
    };
}

/// <summary>What a player has in the menus of this battle, as the other device is told of it.</summary>
public sealed record SentLoadout(string[] Buildings, string[] Units, int[] Variants)
{
    public static SentLoadout Of(Loadout loadout) => new(
        [.. loadout.SelectedBuildings.Values.SelectMany(keys => keys).Select(key => key.PrefabName)],
        [.. loadout.SelectedUnits.Values.SelectMany(keys => keys).Select(key => key.PrefabName)],
        [
            .. PvPStaticPrefabKeys.PvPBuildings.Concat<PrefabKey>(PvPStaticPrefabKeys.PvPUnits)
                .Select(key => loadout.GetSelectedVariantIndex(new PvPPrefabKey(key)))
                .Where(VariantCatalog.Exists),
        ]);

    /// <summary>Keeps only what the online tables hold and the menus have room for.</summary>
    public Loadout ToLoadout(HullKey hull, int bodykit)
    {
        // Any bigger drone station may take the place of a smaller one, in the menus or not.
        Loadout loadout = new(hull, PvPStaticPrefabKeys.PvPBuildings, [], new Dictionary<BuildingCategory, List<BuildingKey>>())
        {
            SelectedBodykit = bodykit,
            SelectedVariants = [.. Variants],
        };

        foreach (BuildingKey key in PvPStaticPrefabKeys.PvPBuildings.Where(key => Buildings.Contains(key.PrefabName)))
            loadout.Buildings.Select(key);
        foreach (UnitKey key in PvPStaticPrefabKeys.PvPUnits.Where(key => Units.Contains(key.PrefabName)))
            loadout.AddUnit(key);
        loadout.ValidateSelectedBuildables();
        loadout.ValidateCosmetics();
        return loadout;
    }
}
