using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.Utils.Factories;

namespace Ironwake.Scenes.BattleScene;

// A round of the Gauntlet.
public sealed partial class BattleSceneGod
{
    private GauntletHelper? _gauntletHelper;

    /// <summary>Builds what the Gauntlet adds to the display. No other battle needs it.</summary>
    public required Func<GauntletBattleUiController> CreateGauntletUi { get; init; }

    /// <summary>The captain of the run that is begun if none is in progress. Set it before the first frame.</summary>
    public int GauntletExoIndex { get; set; } = GauntletConstants.DefaultExoIndex;

    /// <summary>The round at which such a run begins.</summary>
    public int GauntletRound { get; set; } = 1;

    public GauntletBattleUiController? GauntletUi { get; private set; }

    protected override CruiserFactory CreateCruiserFactory() => _gauntletHelper is { } helper
        ? new CruiserFactory(helper, UIManager, DataProvider.GameModel) { PlayerVariants = helper.CardVariants, PlayerPerks = helper.Perks }
        : base.CreateCruiserFactory();

    protected override void UpdateCamera()
    {
        if (GauntletUi is null)
            base.UpdateCamera();
        else
            GauntletUi.BattleDirector.WithBossAtHome(base.UpdateCamera);
    }

    private GauntletRunModel EnsureGauntletBattleRun()
    {
        GauntletRunModel run = DataProvider.GameModel.GauntletRun =
            GauntletRunService.EnsureActiveRun(DataProvider.GameModel.GauntletRun, Math.Max(0, GauntletExoIndex), GauntletRound);
        run.BeginRound();
        DataProvider.SaveGame();
        return run;
    }

    private void SetUpGauntlet()
    {
        if (_gauntletHelper is not { } helper)
            return;

        GauntletPlacementService placement = new(helper.Run, PlayerCruiser, UIManager, _hudArgs.FocusHelper, helper.CardVariants);
        GauntletBattleRewards rewards = new(helper.Run, AICruiser);
        DisposeWithScene(placement);
        DisposeWithScene(rewards);
        _orders.CanPlayCard = placement.CanPlace;
        Hud.ItemDetails.CardVariants = helper.CardVariants;

        GauntletBattleUiController ui = GauntletUi = CreateGauntletUi();
        ui.Initialise(new GauntletBattleArgs(
            helper.Run,
            PlayerCruiser,
            placement,
            new GauntletBattleDirector(helper.Run, AICruiser, PlayerCruiser, rewards, helper.StartBossAi),
            CameraComponents.CameraFocuser,
            Setting,
            FactoryProvider.Sound.UISoundPlayer));
        GameEndMonitor.GameEnded += (_, _) => ui.Close();
    }
}
