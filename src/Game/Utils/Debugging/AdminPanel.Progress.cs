/*
 * Changes money, progress and owned items in the saved game, and reports each change on the panel.
 * Most commands alter the shared GameModel and finish with SaveAndShow, which saves before it
 * shows the result. Reset and UnlockEverything leave the storage to DataProvider and
 * CheatUnlockAll instead. The unlock commands for single kinds go through UnlockAll, while the
 * matching reset commands empty the owned list and put back a starting set where there is one.
 */
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;

namespace Ironwake.Utils.Debugging;

// The commands that change the saved game.
public sealed partial class AdminPanel
{
    /// <summary>
    /// Only CampaignProgressOnly changes anything. With the other two, ResetToState shows an error
    /// and returns.
    /// </summary>
    public enum ResetProfileMode
    {
        CampaignProgressOnly,
        LegacyV4Fixture,
        WriteLegacy641LocalSave,
    }

    /// <summary>The last level that <see cref="ResetToState"/> completes.</summary>
    public int LevelToUnlock { get; init; } = 31;

    public ResetProfileMode ResetMode { get; init; }

    public void AddMoney() => ChangeMoney(coins: 16, credits: 32);

    public void RemoveMoney() => ChangeMoney(coins: -15, credits: -30);

    public void ClearCredits()
    {
        // Kept for the message, since the next line overwrites the credits. CreditsChange is
        // zeroed along with them, which ChangeMoney does not do.
        long before = Game.Credits;
        (Game.Credits, Game.CreditsChange) = (0, 0);
        SaveAndShow($"CREDITS: {before} → 0. Restart battle to see $0 on the HUD.");
    }

    public void Reset()
    {
        ShowMessage("FULL RESET - Deleting all save data...");
        // No SaveGame follows, unlike in the other resets.
        DataProvider.Reset();
        ShowMessage("RESET COMPLETE! All data deleted. RESTART GAME!");
    }

    /// <summary>Takes nothing away.</summary>
    public void ResetToState()
    {
        ShowMessage($"RESETTING to level {LevelToUnlock}...");
        // Checked before the first change, so a refused mode leaves the saved game as it was.
        if (ResetMode != ResetProfileMode.CampaignProgressOnly)
        {
            ShowMessage(
                ResetMode == ResetProfileMode.LegacyV4Fixture
                    ? "Legacy V4 fixture apply is no longer available (cloud save removed). Use another reset mode."
                    : "Legacy local save write requires cheats/dev build.",
                isError: true);
            return;
        }

        Game.HasAttemptedTutorial = true;
        CompleteLevelsUpTo(LevelToUnlock);
        // Fills in a result only if there is none. An existing one stays, whatever its level.
        Game.LastBattleResult ??= new BattleResult(1, false);
        SaveAndShow($"RESET complete! Levels 1-{LevelToUnlock} unlocked. RESTART GAME!");
    }

    public void UnlockEverything()
    {
        ShowMessage("UNLOCKING EVERYTHING...");
        // Apply saves by itself, so the result is only shown. Its counts for levels and side
        // quests are catalogue sizes, not numbers of new ones.
        CheatUnlockAll.Result added = CheatUnlockAll.Apply(save: true);
        ShowMessage(
            $"UNLOCKED: {added.Levels} levels, {added.SideQuests} side quests, {added.Hulls} hulls, {added.Buildings} buildings, "
            + $"{added.Units} units, {added.Exos} exos, {added.Heckles} heckles, {added.Bodykits} bodykits, {added.Variants} variants. "
            + "RESTART GAME!");
    }

    public void UnlockExos() => UnlockAll(ShopItemKind.Captain, "EXOS (Captains)", (added, total) =>
        $"EXOS UNLOCKED: {added} new captains added (total: {total}). Current captain: {Game.PlayerLoadout.CurrentCaptain.PrefabName}");

    public void UnlockHeckles() =>
        UnlockAll(ShopItemKind.Heckle, "HECKLES", (added, total) => $"HECKLES UNLOCKED: {added} new heckles added (total: {total})");

    public void UnlockBodykits() =>
        UnlockAll(ShopItemKind.Bodykit, "BODYKITS", (added, total) => $"BODYKITS UNLOCKED: {added} new bodykits added. Total: {total}");

    public void UnlockVariants() =>
        UnlockAll(ShopItemKind.Variant, "VARIANTS", (added, total) => $"VARIANTS UNLOCKED: {added} new variants added (total: {total})");

    public void ResetExos()
    {
        ShowMessage("RESETTING EXOS to Charlie only...");
        Game.PurchasedExos.Clear();
        Game.AddExo(0);
        // Set after captain 0 is owned again, because the captain selected before may just have
        // been removed.
        Game.PlayerLoadout.CurrentCaptain = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);
        SaveAndShow($"EXOS RESET: Only Charlie remains. Current captain set to CaptainExo000. Total exos: {Game.PurchasedExos.Count}");
    }

    public void ResetHeckles()
    {
        ShowMessage("RESETTING HECKLES to random 3...");
        // The same draw becomes the loadout's heckles and then the purchased ones, so that what is
        // equipped is also owned.
        List<int> drawn = Game.PlayerLoadout.CurrentHeckles = Loadout.DrawHeckles();
        Game.PurchasedHeckles.Clear();
        drawn.ForEach(Game.AddHeckle);
        SaveAndShow($"HECKLES RESET: Random 3 heckles selected: [{string.Join(", ", drawn)}]. Total purchased: {Game.PurchasedHeckles.Count}");
    }

    public void ResetBodykits()
    {
        ShowMessage("RESETTING BODYKITS...");
        Game.PurchasedBodykits.Clear();
        Game.AddBodykit(0);
        Game.PlayerLoadout.SelectedBodykit = BodykitData.None;
        SaveAndShow($"BODYKITS RESET: Trident Prototype (index 0) added. Selected bodykit reset to none. Total: {Game.PurchasedBodykits.Count}");
    }

    public void ResetVariants()
    {
        ShowMessage("RESETTING VARIANTS...");
        int removed = Game.RemoveAllVariants();
        // The selection is cleared too, or the loadout would still name variants that are no
        // longer owned.
        Game.PlayerLoadout.SelectedVariants.Clear();
        SaveAndShow($"VARIANTS RESET: {removed} variants removed. Selected variants cleared. Total: {Game.PurchasedVariants.Count}");
    }

    /// <summary>
    /// Takes levels from the start of the catalogue. A number beyond its end completes them all,
    /// and zero or less completes none.
    /// </summary>
    private static void CompleteLevelsUpTo(int lastLevelNum)
    {
        foreach (Level level in StaticData.Levels.Take(lastLevelNum))
            Game.AddCompletedLevel(new CompletedLevel(level.Num, Difficulty.Normal));
    }

    /// <summary>
    /// Neither balance falls below 0: with 10 coins, a change of -15 leaves 0. The message still
    /// shows the requested change in brackets, as (-15), beside the balances before and after. The
    /// format "+0;-0" gives gains a plus sign.
    /// </summary>
    private void ChangeMoney(int coins, int credits)
    {
        (long coinsBefore, long creditsBefore) = (Game.Coins, Game.Credits);
        (Game.Coins, Game.Credits) = (Math.Max(0, coinsBefore + coins), Math.Max(0, creditsBefore + credits));
        SaveAndShow($"COINS: {coinsBefore} → {Game.Coins} ({coins:+0;-0}); CREDITS: {creditsBefore} → {Game.Credits} ({credits:+0;-0})");
    }

    /// <summary>
    /// The description is built after the items are added, so its total includes them. The total
    /// reads as owned out of available, such as 12/12.
    /// </summary>
    private void UnlockAll(ShopItemKind kind, string title, Func<int, string, string> describe)
    {
        ShowMessage($"UNLOCKING ALL {title}...");
        int added = CheatUnlockAll.OwnAll(kind);
        SaveAndShow(describe(added, $"{kind.GetOwned(Game).Count}/{kind.Count}"));
    }
}
