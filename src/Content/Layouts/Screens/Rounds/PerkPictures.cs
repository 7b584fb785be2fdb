using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Engine.Drawing;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Bonuses;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>What a perk's card shows: something that it improves, and the sign of its row among those owned.</summary>
internal static class PerkPictures
{
    public static (Sprite? Picture, Sprite Icon) Find(GauntletPerkType perk) => (
        PictureOf(perk),
        Elements.Icon(BattleBonusAggregator.TryMapPerkType(perk, out BattleBonusStatId stat, out _) ? BonusListLayout.IconOf(stat) : "Dice"));

    private static Sprite? PictureOf(GauntletPerkType perk) => perk switch
    {
        GauntletPerkType.UnitDamage => Unit("Destroyer"),
        GauntletPerkType.UnitFireRate => Unit("Gunship"),
        GauntletPerkType.UnitBurstSize => Unit("Fighter"),
        GauntletPerkType.CruiserHP => DisplayCatalogProvider.GetHull(GauntletConstants.StartingHull.PrefabPath)?.Sprite,
        GauntletPerkType.UnitHP => Unit("FlakTurtle"),
        GauntletPerkType.BuildingHP => Building("NavalFactory"),
        GauntletPerkType.TurretRange => Building("Coastguard"),
        GauntletPerkType.TurretDamage => Building("ShipTurret"),
        GauntletPerkType.TurretFireRate => Building("CIWS"),
        GauntletPerkType.TurretBurstSize => Building("FlakTurret"),
        GauntletPerkType.DroneRepairSpeed => Building("DroneStation"),
        GauntletPerkType.OffensiveDamage => Building("Cannon"),
        GauntletPerkType.OffensiveFireRate => Building("GatlingMortar"),
        GauntletPerkType.OffensiveBurstSize => Building("MLRS"),
        GauntletPerkType.UltraDamage => Building("Sledgehammer"),
        GauntletPerkType.UltraFireRate => Building("MissileRevolver"),
        GauntletPerkType.UltraHP => Building("Ultralisk"),
        GauntletPerkType.ShieldRechargeRate or GauntletPerkType.ShieldGeneratorHP => Building("ShieldGenerator"),
        GauntletPerkType.ShieldCapacity => Building("GlobeShield"),
        GauntletPerkType.MissileDamage => Building("SamSite"),
        GauntletPerkType.MissileFireRate => Building("RocketLauncher"),
        GauntletPerkType.ShellDamage => Building("Broadsides"),
        GauntletPerkType.ShellFireRate => Building("Artillery"),
        GauntletPerkType.RandomBuildable => Elements.Icon("Dice"),
        GauntletPerkType.CoinsNow => Elements.Icon("Coin"),
        GauntletPerkType.CoinsPerRound => Building("CreditGenerator1"),
        GauntletPerkType.CreditsNow => Elements.Icon("Credits"),
        GauntletPerkType.CreditsPerRound => Building("CreditGenerator2"),
        _ => throw new ArgumentOutOfRangeException(nameof(perk), perk, null),
    };

    private static Sprite? Building(string name) => DisplayCatalogProvider.GetBuildingByPrefabName(name)?.Sprite;

    private static Sprite? Unit(string name) => DisplayCatalogProvider.GetUnitByPrefabName(name)?.Sprite;
}
