using Ironwake.Buildables;
using Ironwake.Data.Static;

namespace Ironwake.Data.Economy;

/// <summary>The credits that a battle against the computer has earned so far. They are paid after a victory.</summary>
public static class PveKillCreditTracker
{
    /// <summary>Tells the new <see cref="PendingCredits"/>.</summary>
    public static event Action<int>? PendingChanged;

    /// <summary>Before the cap.</summary>
    public static int RawCredits { get; private set; }

    /// <summary>What is shown and paid.</summary>
    public static int PendingCredits { get; private set; }

    public static bool PlayerWonCurrentBattle => ApplicationModel.Mode == GameMode.CoinBattle
        ? ApplicationModel.UserWonSkirmish
        : DataProvider.IsGameLoaded && DataProvider.GameModel.LastBattleResult is { WasVictory: true };

    public static bool AppliesTo(GameMode mode) => mode is GameMode.Campaign or GameMode.CoinBattle or GameMode.SideQuest;

    public static bool ShowsBattleHud(GameMode mode) => mode == GameMode.Gauntlet || AppliesTo(mode);

    public static void Reset()
    {
        RawCredits = 0;
        SetPending(0);
    }

    public static void TryRegisterKill(TargetType type) => AddRaw(PveKillCredits.For(type));

    public static void AddRaw(int amount)
    {
        if (amount < 1 || !AppliesTo(ApplicationModel.Mode))
            return;

        RawCredits += amount;
        int capped = PveKillCredits.ApplySoftCap(RawCredits);
        if (capped != PendingCredits)
            SetPending(capped);
    }

    private static void SetPending(int credits)
    {
        PendingCredits = credits;
        PendingChanged?.Invoke(credits);
    }
}
