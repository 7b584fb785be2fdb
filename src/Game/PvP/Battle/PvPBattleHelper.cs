using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.PvP.Battle;

/// <summary>An online battle: hulls and place come from the match record, and both sides build equally fast.</summary>
public sealed class PvPBattleHelper(IDeferrer deferrer, SynchedServerData record) : NormalHelper(deferrer)
{
    /// <summary>What the campaign unlocks before this level fills the menus, whatever the player has won.</summary>
    private const int GrantedLevel = 32;

    private readonly Loadout _loadout = CreateLoadout(DataProvider.GameModel.PlayerLoadout);
    private readonly HullKey _opponentsHull = HullOf(record.Opponent);

    public override bool ShowInGameHints => false;

    public override IPrefabKey PlayerCruiser { get; } = HullOf(record.GetPlayer(record.GetTeam()));

    public override IPrefabKey GetAiCruiserKey() => _opponentsHull;

    public override Loadout GetPlayerLoadout() => _loadout;

    public override IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() => CreatePlayerCruiserBuildProgressCalculator();

    public PvPLevel GetPvPLevel() => StaticData.PvPLevels[record.Map.Value];

    public Loadout GetOpponentsLoadout(SentLoadout sent) => sent.ToLoadout(_opponentsHull, record.Opponent.Bodykit.Value);

    private static HullKey HullOf(MatchPlayerData player) => PvPStaticPrefabKeys.HullKeyFromType((HullType)player.CruiserID.Value);

    private static Loadout CreateLoadout(Loadout saved)
    {
        Loadout loadout = new(
            saved.Hull,
            saved.SelectedBuildings.Values.SelectMany(keys => keys),
            saved.SelectedUnits.Values.SelectMany(keys => keys).Intersect(PvPStaticPrefabKeys.PvPUnits))
        {
            SelectedVariants = [.. saved.SelectedVariants],
        };

        foreach (BuildingKey key in StaticData.BuildingsUnlockedBeforeLevel(GrantedLevel))
            loadout.AddBuilding(key);
        foreach (UnitKey key in StaticData.UnitsUnlockedBeforeLevel(GrantedLevel).Intersect(PvPStaticPrefabKeys.PvPUnits))
            loadout.AddUnit(key);
        loadout.AddUnit(StaticPrefabKeys.Units.Broadsword);
        return loadout;
    }
}
