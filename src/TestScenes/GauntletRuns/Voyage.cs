using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Gauntlet;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Running;
using Ironwake.UI.BattleScene.Gauntlet;

namespace Ironwake.Scenes.Test.GauntletRuns;

/// <summary>One scripted player's run, each round in the game's own battle scene. It goes the same way every time.</summary>
internal sealed record Voyage(bool IsIdle, int Seed, int FirstRound, int LastRound)
{
    /// <summary>No player watches a round for longer.</summary>
    private const int RoundLimitInMin = 40;

    private const int StartUpLimitInS = 20;
    private const float ThinkingTimeInS = 1;
    private const float LootLimitInS = 30;

    public string Name => $"{(IsIdle ? "Idle" : "Sensible")}/Seed{Seed}/Round{FirstRound}";

    public VoyageOutcome Sail()
    {
        GauntletRunModel? run = null;
        List<string> log = [];
        bool hasPaidFirstHand = false;
        while (true)
        {
            using WindowlessRun battle = new(() => run = Open(run));
            if (!battle.Run(StartUpLimitInS, until: () => GameHost.Current.Scenes.Active.Find<BattleSceneGod>() is { IsReady: true }))
                return new VoyageOutcome(run!.Round, "", hasPaidFirstHand, battle.Error ?? "The battle never began.");

            int round = run!.Round;
            IReadOnlyList<GauntletDeckCard> hand = GauntletDeckManager.GetVisibleHand(run);
            Fight(battle, run);
            bool hasWon = run.Round > round;
            if (round == FirstRound)
                hasPaidFirstHand = !hand.Any(card => run.Deck.Exists(left => ReferenceEquals(left, card)));
            bool isUndecided = !hasWon && run.RunInProgress;
            log.Add($"{(hasWon ? 'W' : isUndecided ? '=' : 'L')} {TimeSpan.FromSeconds(battle.Time):m\\:ss} ${run.Credits}");
            string? error = battle.Error ?? (isUndecided ? $"Round {round} is undecided after {RoundLimitInMin} minutes." : null);
            if (error is not null || !hasWon || round == LastRound)
                return new VoyageOutcome(run.Round, string.Join(", ", log), hasPaidFirstHand, error);

            if (!IsIdle)
                GauntletCaptain.SpendShoreLeave(run);
        }
    }

    /// <summary>Even an idle player has to take a crate: the first, and then a click for whatever it held.</summary>
    private static void TakeLoot(GauntletLootFlow loot)
    {
        GameHost host = GameHost.Current;
        new ScreenDriver(host).WaitUntil(
            () =>
            {
                if (loot.DropView.IsSelectionOpen)
                    loot.DropView.BoxButtons[0].Click();
                else if (loot.DropView.IsShowing)
                    host.ClickAt(Vector2.One);
                return !loot.DropView.IsShowing;
            },
            "the loot is taken",
            LootLimitInS);
    }

    private void Fight(WindowlessRun battle, GauntletRunModel run)
    {
        BattleSceneGod god = BattleSceneGod.Instance!;
        GauntletBattleUiController ui = god.GauntletUi!;
        while (battle is { Time: < 60 * RoundLimitInMin, Error: null } && !god.CompletionHandler.IsCompleted)
        {
            if (ui.Loot.DropView.IsShowing)
                TakeLoot(ui.Loot);
            else if (!IsIdle && ui.IsEnabled)
                GauntletCaptain.Think(run, god.PlayerCruiser, ui.PlacementService);
            battle.Run(ThinkingTimeInS, until: () => ui.Loot.DropView.IsShowing || god.CompletionHandler.IsCompleted);
        }
    }

    private GauntletRunModel Open(GauntletRunModel? run)
    {
        run ??= GauntletRunSeeder.CreateRunAtRound(GauntletConstants.DefaultExoIndex, FirstRound, Seed);
        RandomGenerator.Seed(Seed + run.Round);
        LookRandom.Seed(Seed);
        DataProvider.GameModel.GauntletRun = run;
        ApplicationModel.Mode = GameMode.Gauntlet;
        GameHost.Current.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
        return run;
    }
}

/// <summary>How far a scripted player has come.</summary>
/// <param name="Round">The one that was lost or stayed undecided, or the one after the last that was to be played.</param>
/// <param name="Log">For each round: W, L or =, its length, and the credits left.</param>
/// <param name="HasPaidFirstHand">Whether every card of the first hand was placed in the first round.</param>
internal sealed record VoyageOutcome(int Round, string Log, bool HasPaidFirstHand, string? Error);
