namespace Ironwake.UI.BattleScene.Bonuses;

/// <summary>A bonus: either a factor, or a number that is added.</summary>
public readonly record struct BattleBonusValue(float Multiplier, int BurstBonus, bool IsBurst)
{
    private const float Tolerance = 0.000001f;

    /// <summary>Whether it changes anything.</summary>
    public bool IsAffected => IsBurst ? BurstBonus != 0 : Math.Abs(1 - Multiplier) >= Tolerance * Math.Max(Math.Abs(Multiplier), 1);

    public static BattleBonusValue FromMultiplier(float multiplier) => new(multiplier, BurstBonus: 0, IsBurst: false);

    public static BattleBonusValue FromBurst(int burstBonus) => new(Multiplier: 1, burstBonus, IsBurst: true);
}
