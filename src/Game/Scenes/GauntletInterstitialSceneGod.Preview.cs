using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Gauntlet;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Scenes;

// For designers: the choices of any round, with a run that never reaches the saved game.
public sealed partial class GauntletInterstitialSceneGod
{
    private bool _previewRun;

    /// <summary>The round of the next preview.</summary>
    public int PreviewRound { get; set => field = GauntletInterstitialPreview.ClampRound(value); } = GauntletInterstitialPreview.MinRound;

    /// <summary>Shows a new throw-away run from its perks on, and logs what it is offered.</summary>
    public void SeedPreviewRun()
    {
        _previewRun = true;
        _run = GauntletInterstitialPreview.CreatePreviewRun(PreviewRound, GauntletSeeds.FromClock());
        Log.Information(
            GauntletInterstitialPreview.BuildReport(_run.Round, RollPerks(_run), RollShop(_run))
            + "\n  Hotkeys: R reshuffle perk+shop, [ ] change round.");
        ShowStep(GauntletInterstitialStep.Perk);
    }

    protected override void OnFrame()
    {
        if (!_previewRun || _rewardDirector.IsPlaying)
            return;

        InputState input = GameHost.Current.Input;
        if (input.WasPressed(KeyCode.LeftBracket))
            PreviewRound = GauntletInterstitialPreview.NudgeRound(PreviewRound, -1);
        if (input.WasPressed(KeyCode.RightBracket))
            PreviewRound = GauntletInterstitialPreview.NudgeRound(PreviewRound, 1);
        if (input.WasPressed(KeyCode.R))
            SeedPreviewRun();
    }
}
