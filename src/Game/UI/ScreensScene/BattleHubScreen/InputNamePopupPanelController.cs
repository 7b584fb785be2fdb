using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Lets the player change their name. It is kept here, and published if they are signed in.</summary>
public sealed class InputNamePopupPanelController : SceneComponent
{
    private CaptainExoKey? _loadedCaptain;
    private bool _isApplying;

    /// <summary>Raised when the name has changed, also if the server has refused it and the old one is back.</summary>
    public static event Action? NameChangedCallback;

    /// <summary>The portrait of the player's captain.</summary>
    public required Image CharlieImage { get; init; }

    public required CanvasGroupButton ApplyButton { get; init; }

    public required InputField InputField { get; init; }

    /// <summary>Takes the place of <see cref="ButtonLabel"/> while the server is asked.</summary>
    public required SceneObject Spinner { get; init; }

    public required SceneObject ButtonLabel { get; init; }

    private static GameModel Game => DataProvider.GameModel;

    private string TypedName => InputField.Text.Replace(PublishedName.Separator, "").Trim();

    public void Initialise(SingleSoundPlayer soundPlayer)
    {
        ApplyButton.Initialise(soundPlayer, () => ApplyName().Forget("Changing the player's name"));
        InputField.Text = Game.PlayerName;
        ShowApplying(false);
    }

    /// <summary>A blank name is refused: the popup stays open.</summary>
    public async Task ApplyName()
    {
        if (_isApplying || TypedName.Length == 0)
            return;

        ShowApplying(true);
        if (TypedName != Game.PlayerName)
            await RenameAsync(TypedName);
        if (!this.Exists())
            return;

        SceneObject.IsActive = false;
        ShowApplying(false);
    }

    protected override void OnEnabled() => InputField.Text = Game.PlayerName;

    protected override void OnFrame()
    {
        bool canApply = !_isApplying && TypedName.Length > 0;
        if (ApplyButton.Enabled != canApply)
            ApplyButton.Enabled = canApply;

        if (_loadedCaptain == Game.PlayerLoadout.CurrentCaptain)
            return;
        _loadedCaptain = Game.PlayerLoadout.CurrentCaptain;
        CharlieImage.Sprite = CaptainPortraits.Of(_loadedCaptain);
    }

    private static async Task RenameAsync(string newName)
    {
        string oldName = Game.PlayerName;
        try
        {
            Game.PlayerName = newName;
            DataProvider.SaveGame();
            string publishedName = PublishedName.Of(Game);
            Log.Information(publishedName);
            if (LandingSceneGod.IsOrbisSignedInSafe && await LandingSceneGod.CheckForInternetConnection())
                await OnlineServices.Current.SignIn.UpdatePlayerName(publishedName);
        }
        catch (Exception exception)
        {
            Game.PlayerName = oldName;
            DataProvider.SaveGame();
            Log.Exception(exception, "Publishing the player's name");
        }

        PlayerInfoPanelController.Instance?.UpdateInfo();
        NameChangedCallback?.Invoke();
    }

    private void ShowApplying(bool isApplying)
    {
        _isApplying = isApplying;
        Spinner.IsActive = isApplying;
        ButtonLabel.IsActive = !isApplying;
    }
}
