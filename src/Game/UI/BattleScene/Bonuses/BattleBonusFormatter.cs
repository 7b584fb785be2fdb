using System.Globalization;
using Ironwake.Utils;

namespace Ironwake.UI.BattleScene.Bonuses;

/// <summary>Writes a bonus briefly: "+10%", "+1" or "+$6".</summary>
public static class BattleBonusFormatter
{
    private const string Signed = "+0;-0;0";

    public static string FormatPercent(float multiplier) => $"{FormatBurst((int)MathF.Round((multiplier - 1) * 100))}%";

    public static string FormatBurst(int burstBonus) => burstBonus.ToString(Signed, CultureInfo.InvariantCulture);

    public static string FormatCredits(int amount) => amount switch
    {
        0 => FormatBurst(amount),
        > 0 => CompactDollarFormat.FormatSigned(amount),
        _ => CompactDollarFormat.FormatSigned(-(long)amount).Replace('+', '-'),
    };

    public static string Format(BattleBonusValue value) => value.IsBurst ? FormatBurst(value.BurstBonus) : FormatPercent(value.Multiplier);

    public static string Format(BattleBonusValue value, BattleBonusStatId stat) =>
        value.IsBurst && IsCreditStat(stat) ? FormatCredits(value.BurstBonus) : Format(value);

    public static bool IsCreditStat(BattleBonusStatId stat) => stat is BattleBonusStatId.CreditsNow or BattleBonusStatId.CreditsPerRound;

    public static bool IsInstantWalletStat(BattleBonusStatId stat) => stat is BattleBonusStatId.CoinsNow or BattleBonusStatId.CreditsNow;

    public static bool IsWalletStat(BattleBonusStatId stat) => stat is >= BattleBonusStatId.CoinsNow and <= BattleBonusStatId.CreditsPerRound;
}
