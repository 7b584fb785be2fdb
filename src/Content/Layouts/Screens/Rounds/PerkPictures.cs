using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine.Drawing;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>What a perk's card shows: something that it improves, and the sign of its row among those owned.</summary>
internal static class PerkPictures
{
    public static (Sprite? Picture, Sprite Icon) Find(GauntletPerkType perk) => (
        PictureOf(perk),
        Elements.Icon(BattleBonusAggregator.TryMapPerkType(perk, out BattleBonusStatId stat, out _) ? BonusListLayout.IconOf(stat) : "Dice"));

    private static Sprite? PictureOf(GauntletPerkType perk) => perk switch
    {
        GauntletPerkType.UnitDamage => Of(Units.Destroyer),
        GauntletPerkType.UnitFireRate => Of(Units.Gunship),
        GauntletPerkType.UnitBurstSize => Of(Units.Fighter),
        GauntletPerkType.CruiserHP => DisplayCatalogProvider.GetHull(GauntletConstants.StartingHull.PrefabPath)?.Sprite,
        GauntletPerkType.UnitHP => Of(Units.FlakTurtle),
        GauntletPerkType.BuildingHP => Of(Buildings.NavalFactory),
        GauntletPerkType.TurretRange => Of(Buildings.Coastguard),
        GauntletPerkType.TurretDamage => Of(Buildings.ShipTurret),
        GauntletPerkType.TurretFireRate => Of(Buildings.CIWS),
        GauntletPerkType.TurretBurstSize => Of(Buildings.FlakTurret),
        GauntletPerkType.DroneRepairSpeed => Of(Buildings.DroneStation),
        GauntletPerkType.OffensiveDamage => Of(Buildings.Cannon),
        GauntletPerkType.OffensiveFireRate => Of(Buildings.GatlingMortar),
        GauntletPerkType.OffensiveBurstSize => Of(Buildings.MLRS),
        GauntletPerkType.UltraDamage => Of(Buildings.Sledgehammer),
        GauntletPerkType.UltraFireRate => Of(Buildings.MissileRevolver),
        GauntletPerkType.UltraHP => Of(Buildings.Ultralisk),
        GauntletPerkType.ShieldRechargeRate or GauntletPerkType.ShieldGeneratorHP => Of(Buildings.ShieldGenerator),
        GauntletPerkType.ShieldCapacity => Of(Buildings.GlobeShield),
        GauntletPerkType.MissileDamage => Of(Buildings.SamSite),
        GauntletPerkType.MissileFireRate => Of(Buildings.RocketLauncher),
        GauntletPerkType.ShellDamage => Of(Buildings.Broadsides),
        GauntletPerkType.ShellFireRate => Of(Buildings.Artillery),
        GauntletPerkType.RandomBuildable => Elements.Icon("Dice"),
        GauntletPerkType.CoinsNow => Elements.Icon("Coin"),
        GauntletPerkType.CoinsPerRound => Of(Buildings.CreditGenerator1),
        GauntletPerkType.CreditsNow => Elements.Icon("Credits"),
        GauntletPerkType.CreditsPerRound => Of(Buildings.CreditGenerator2),
        _ => throw new ArgumentOutOfRangeException(nameof(perk), perk, null),
    };

    private static Sprite? Of(BuildingKey key) => DisplayCatalogProvider.GetBuildingEntry(key)?.Sprite;

    private static Sprite? Of(UnitKey key) => DisplayCatalogProvider.GetUnitEntry(key)?.Sprite;
}
