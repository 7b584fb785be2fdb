using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Asks whether the stored Gauntlet run is to go on, or to make way for a new one.</summary>
public sealed class GauntletResumePrompt : SceneComponent
{
    public required Label Summary { get; init; }

    public required CanvasGroupButton ResumeButton { get; init; }

    public required CanvasGroupButton NewRunButton { get; init; }

    public required CanvasGroupButton CloseButton { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, Action resume, Action startNewRun)
    {
        ResumeButton.Initialise(soundPlayer, Hide + resume);
        NewRunButton.Initialise(soundPlayer, Hide + startNewRun);
        CloseButton.Initialise(soundPlayer, Hide);
    }

    public void Show(GauntletRunModel run)
    {
        Summary.Text = string.Format(
            LocTableCache.ScreensSceneTable.GetString("UI/BattleHub/GauntletPrompt/Summary"),
            DisplayCatalogProvider.GetHullLocalizedName(run.PlayerHull ?? GauntletConstants.StartingHull),
            run.Round);
        SceneObject.IsActive = true;
    }

    private void Hide() => SceneObject.IsActive = false;
}
