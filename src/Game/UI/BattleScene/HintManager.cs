using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>Coaches a new player: a hint comes with a threat, and goes when the player answers it. Lessons come below those.</summary>
public sealed class HintManager
{
    private const float LeastTimeBetweenWarningsInS = 60;

    private readonly BuildingMonitor _enemyBuildings;
    private readonly BuildingMonitor _friendlyBuildings;
    private readonly IHintDisplayer _hintDisplayer;
    private readonly Threat[] _threats;

    private IBuilding? _stalledOrder;
    private string _stalledOrderHint = "";
    private bool _hasGameEnded;

    public HintManager(
        BuildingMonitor enemyBuildings,
        BuildingMonitor friendlyBuildings,
        FactoryMonitor friendlyFactories,
        ICruiserDamageMonitor playerDamageMonitor,
        IDroneFocuser playerDroneFocuser,
        GameEndMonitor gameEndMonitor,
        IHintDisplayer hintDisplayer)
    {
        _enemyBuildings = enemyBuildings;
        _friendlyBuildings = friendlyBuildings;
        _hintDisplayer = hintDisplayer;

        // The first raiders shoot down a turret that stands alone.
        Threat aircraft = new(BuildingRole.AirFactory, Hints.AIR_FACTORY_RESPONSE_HINT, BuildingRole.AirDefence, BuildingRole.AirDefence);
        enemyBuildings.AirFactoryStarted += Weigh(aircraft);
        friendlyBuildings.AirDefensiveStarted += Weigh(aircraft);

        // Frigates outrange turrets, but come no sooner than the player has won the mortar.
        Threat ships = IsUnlocked(StaticPrefabKeys.Buildings.Mortar)
            ? new(BuildingRole.NavalFactory, Hints.NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT, BuildingRole.ShipDefence, BuildingRole.Mortar)
            : new(BuildingRole.NavalFactory, Hints.NAVAL_FACTORY_RESPONSE_HINT, BuildingRole.ShipDefence);
        enemyBuildings.NavalFactoryStarted += Weigh(ships);
        friendlyBuildings.ShipDefensiveStarted += Weigh(ships);

        // A gun of their own wins players more battles than a shield.
        Threat offence = new(BuildingRole.Offence, Hints.OFFENSIVE_RESPONSE_HINT, BuildingRole.Offence);
        enemyBuildings.OffensiveStarted += Weigh(offence);
        friendlyBuildings.OffensiveStarted += Weigh(offence);
        friendlyBuildings.ShieldStarted += Hide(Hints.OFFENSIVE_RESPONSE_HINT);

        _threats = [offence, ships, aircraft];
        enemyBuildings.BuildingLost += OnBuildingLost;
        friendlyBuildings.BuildingLost += OnBuildingLost;

        friendlyBuildings.OrderHasToWait += Teach(Hints.ORDER_HAS_TO_WAIT_HINT);
        friendlyBuildings.WaitingOrderSettled += Hide(Hints.ORDER_HAS_TO_WAIT_HINT);

        friendlyFactories.FactoryCompleted += Teach(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.UnitChosen += (_, _) => hintDisplayer.EndLesson(GetText(Hints.FACTORY_COMPLETED_HINT));
        friendlyFactories.UnitChosen += Teach(Hints.UNIT_CHOSEN_HINT);
        friendlyFactories.UnitPaused += (_, _) => hintDisplayer.EndLesson(GetText(Hints.UNIT_CHOSEN_HINT));
        friendlyFactories.FactoryLost += Hide(Hints.FACTORY_COMPLETED_HINT);
        friendlyFactories.FactoryLost += Hide(Hints.UNIT_CHOSEN_HINT);

        playerDamageMonitor.CruiserOrBuildingDamaged += Teach(Hints.PLAYER_DAMAGED_HINT);
        playerDamageMonitor.CruiserOrBuildingDamaged += OnPlayerDamaged;
        playerDroneFocuser.PlayerTriggeredRepair += Hide(Hints.PLAYER_DAMAGED_HINT);

        gameEndMonitor.GameEnded += OnGameEnded;
    }

    private static string GetText(string key) => LocTableCache.CommonTable.GetString(key);

    private static bool IsUnlocked(BuildingKey building) => DataProvider.GameModel.IsBuildingUnlocked(building);

    private EventHandler Weigh(Threat threat) => (_, _) => Warn(threat);

    private EventHandler Teach(string key) => (_, _) => Teach(key, GetText(key));

    private EventHandler Hide(string key) => (_, _) => _hintDisplayer.HideHint(GetText(key));

    private void Teach(string key, string lesson)
    {
        if (!_hasGameEnded)
            _hintDisplayer.ShowLesson(key, lesson);
    }

    private void OnBuildingLost(BuildingMonitor buildings, BuildingRole role)
    {
        foreach (Threat threat in _threats)
        {
            threat.HasLostAnswer |= buildings == _friendlyBuildings && threat.Answers.Contains(role) && buildings.Count(role) == 0;
            Warn(threat);
        }
    }

    /// <summary>
    /// The hint stands while there is such a threat and an answer is missing, also when it was there before. It comes once,
    /// and again each time that the last answer of a kind is lost.
    /// </summary>
    private void Warn(Threat threat)
    {
        string hint = GetText(threat.Hint);
        bool isAnswered = threat.Answers.All(answer => _friendlyBuildings.Count(answer) >= threat.Answers.Count(other => other == answer));
        threat.HasLostAnswer &= !isAnswered;
        if (isAnswered || _enemyBuildings.Count(threat.Role) == 0)
        {
            _hintDisplayer.HideHint(hint);
            return;
        }

        if (_hasGameEnded)
            return;

        float now = GameHost.Current.Clock.Time;
        if (threat.WarnedAt is null)
            _hintDisplayer.ShowHint(hint);
        else if (threat.HasLostAnswer && now - threat.WarnedAt >= LeastTimeBetweenWarningsInS)
            _hintDisplayer.RepeatHint(hint);
        else
            return;

        threat.WarnedAt = now;
        threat.HasLostAnswer = false;
    }

    private void OnPlayerDamaged(object? sender, EventArgs e)
    {
        // A warning that came too soon after the last one is made up for while the player is still under fire.
        foreach (Threat threat in _threats)
        {
            if (threat.HasLostAnswer)
                Warn(threat);
        }

        TellOfStalledOrder();
    }

    /// <summary>Repairs can keep every drone for as long as the enemy fires, so the player is told what they keep it from.</summary>
    private void TellOfStalledOrder()
    {
        if (_friendlyBuildings.FindStalledOrder() is not { } order || order == _stalledOrder)
            return;

        // The new hint says the same, and names what waits now.
        _hintDisplayer.HideHint(GetText(Hints.ORDER_HAS_TO_WAIT_HINT));
        _hintDisplayer.HideHint(_stalledOrderHint);

        _stalledOrder = order;
        _stalledOrderHint = string.Format(GetText(Hints.ORDER_IS_STALLED_HINT), ItemTexts.ResolveItemDisplayName(order));
        Teach(Hints.ORDER_IS_STALLED_HINT, _stalledOrderHint);
        BuildingMonitor.CallWhenSettled(order, () =>
        {
            if (order != _stalledOrder)
                return;

            _stalledOrder = null;
            _hintDisplayer.HideHint(_stalledOrderHint);
        });
    }

    private void OnGameEnded(object? sender, EventArgs e)
    {
        _hasGameEnded = true;
        _hintDisplayer.HideAllHints();
    }

    /// <summary>Something that the enemy may build, and what the player should have against it.</summary>
    /// <param name="hint">The key of what the player is told.</param>
    /// <param name="answers">One for each building.</param>
    private sealed class Threat(BuildingRole role, string hint, params BuildingRole[] answers)
    {
        public BuildingRole Role { get; } = role;

        public string Hint { get; } = hint;

        public BuildingRole[] Answers { get; } = answers;

        /// <summary>When the player was last told, in game time.</summary>
        public float? WarnedAt { get; set; }

        /// <summary>Whether the last answer of a kind has been lost since then.</summary>
        public bool HasLostAnswer { get; set; }
    }
}

/// <summary>The keys of the battle's hints in the common table.</summary>
public static class Hints
{
    public const string AIR_FACTORY_RESPONSE_HINT = "Hints/AirFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_HINT = "Hints/NavalFactoryResponse";
    public const string NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT = "Hints/NavalFactoryResponseWithMortar";
    public const string OFFENSIVE_RESPONSE_HINT = "Hints/OffensiveResponse";
    public const string ORDER_HAS_TO_WAIT_HINT = "Hints/OrderHasToWait";
    public const string ORDER_IS_STALLED_HINT = "Hints/OrderIsStalled";
    public const string FACTORY_COMPLETED_HINT = "Hints/FactoryCompleted";
    public const string UNIT_CHOSEN_HINT = "Hints/UnitChosen";
    public const string PLAYER_DAMAGED_HINT = "Hints/PlayerDamaged";
}
