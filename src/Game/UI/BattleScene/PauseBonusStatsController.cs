using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.BattleScene;

/// <summary>Lists the bonuses in force, a row for each. Money that was paid at once isn't one.</summary>
public sealed class PauseBonusStatsController : SceneComponent
{
    private const float SampleMultiplier = 1.1f;
    private const int SampleCredits = 6;

    /// <summary>The label for each value. Its parent is the row.</summary>
    public required IReadOnlyDictionary<BattleBonusStatId, Label> Rows { get; init; }

    /// <summary>Shown while there is no row.</summary>
    public SceneObject? EmptyNotice { get; init; }

    public void Refresh(IReadOnlyDictionary<BattleBonusStatId, BattleBonusValue>? bonuses)
    {
        bool isEmpty = true;
        foreach ((BattleBonusStatId stat, Label label) in Rows)
        {
            BattleBonusValue value = default;
            bool isShown = !BattleBonusFormatter.IsInstantWalletStat(stat) && bonuses?.TryGetValue(stat, out value) == true && value.IsAffected;
            label.Text = isShown ? BattleBonusFormatter.Format(value, stat) : "";
            label.SceneObject.Parent!.IsActive = isShown;
            isEmpty &= !isShown;
        }

        EmptyNotice?.IsActive = isEmpty;
    }

    /// <summary>Shows every row with a sample, for trying a layout.</summary>
    public void ShowAllRows() => Refresh(Rows.Keys.ToDictionary(stat => stat, GetSample));

    private static BattleBonusValue GetSample(BattleBonusStatId stat) => stat switch
    {
        BattleBonusStatId.CreditsPerRound => BattleBonusValue.FromBurst(SampleCredits),
        >= BattleBonusStatId.UnitBurstSize => BattleBonusValue.FromBurst(1),
        _ => BattleBonusValue.FromMultiplier(SampleMultiplier),
    };
}
