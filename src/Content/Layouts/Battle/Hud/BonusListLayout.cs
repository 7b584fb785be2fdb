using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.BattleScene;
using Ironwake.UI.GauntletInterstitial;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>A list with a row for everything that a hull or a perk can improve. The caller gives it its size.</summary>
internal static class BonusListLayout
{
    public static PauseBonusStatsController AddTo(SceneComponent parent)
    {
        RectTransform root = parent.AddRect("Bonuses").AsColumn(Theme.SmallGap);
        root.AddText("Heading", Text("Menu/Bonuses"), Theme.Caption.Minor());
        Label none = root.AddText("None", Text("Menu/NoBonuses"), Theme.Body.Minor());
        return root.SceneObject.AddComponent(new PauseBonusStatsController
        {
            Rows = AddRows(root.AddScrollList("List").Growing().Content!),
            EmptyNotice = none.SceneObject,
        });
    }

    /// <summary>Returns the label of each row's value.</summary>
    public static IReadOnlyDictionary<BattleBonusStatId, Label> AddRows(RectTransform list)
    {
        return Enum.GetValues<BattleBonusStatId>().ToDictionary(stat => stat, AddRow);

        Label AddRow(BattleBonusStatId stat)
        {
            StatRow row = new(list, $"StatContainer({stat})", TextKey.Common(GauntletPerkPresentation.LabelKeyPrefix + stat), IconOf(stat));
            row.Root.Hidden();
            return row.AddValue();
        }
    }

    public static string IconOf(BattleBonusStatId stat) => stat switch
    {
        BattleBonusStatId.ShieldRechargeRate or BattleBonusStatId.ShieldCapacity => "Defence",
        BattleBonusStatId.BuildingHP or BattleBonusStatId.CruiserHP or BattleBonusStatId.UnitHP
            or BattleBonusStatId.UltraHP or BattleBonusStatId.ShieldGeneratorHP => "Health",
        BattleBonusStatId.OffensiveFireRate or BattleBonusStatId.TurretFireRate or BattleBonusStatId.MissileFireRate
            or BattleBonusStatId.UnitFireRate or BattleBonusStatId.UltraFireRate or BattleBonusStatId.ShellFireRate => "Bolt",
        BattleBonusStatId.UnitDamage or BattleBonusStatId.TurretDamage or BattleBonusStatId.OffensiveDamage
            or BattleBonusStatId.UltraDamage or BattleBonusStatId.MissileDamage or BattleBonusStatId.ShellDamage => "Damage",
        BattleBonusStatId.AccuracyAllBuilding => "Target",
        >= BattleBonusStatId.BuildRateAircraft and <= BattleBonusStatId.BuildRateUltra => "Clock",
        BattleBonusStatId.TurretRange => "Range",
        BattleBonusStatId.DroneRepairSpeed => "Repair",
        >= BattleBonusStatId.UnitBurstSize and <= BattleBonusStatId.OffensiveBurstSize => "Shells",
        BattleBonusStatId.CoinsNow or BattleBonusStatId.CoinsPerRound => "Coin",
        BattleBonusStatId.CreditsNow or BattleBonusStatId.CreditsPerRound => "Credits",
        _ => throw new ArgumentOutOfRangeException(nameof(stat), stat, null),
    };
}
