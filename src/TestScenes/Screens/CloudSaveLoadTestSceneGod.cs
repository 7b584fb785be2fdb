using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.UI;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>Signs in, shows the player's id and balances, and saves on a button, so that the way to the cloud can be tried by hand.</summary>
internal sealed class CloudSaveLoadTestSceneGod : SceneComponent
{
    public required Label IdTextBox { get; init; }

    public required Label CoinsTextBox { get; init; }

    public required Label CreditsTextBox { get; init; }

    public required CanvasGroupButton SaveBtn { get; init; }

    public required CanvasGroupButton LoadBtn { get; init; }

    public required SingleSoundPlayer SoundPlayer { get; init; }

    public void Save() => DataProvider.SaveGame();

    /// <summary>Reads the game in memory again; it fetches nothing.</summary>
    public void Load()
    {
        Log.Information($"Current Coins: {DataProvider.GameModel.Coins}, Credits: {DataProvider.GameModel.Credits}");
        DisplayCurrency();
    }

    protected override void OnCreated()
    {
        Login().Forget("Signing in");
        SaveBtn.Initialise(SoundPlayer, Save);
        LoadBtn.Initialise(SoundPlayer, Load);
    }

    private async Task Login()
    {
        ISignIn signIn = OnlineServices.Current.SignIn;
        if (signIn.IsSignedIn)
            return;

        try
        {
            await signIn.SignInAnonymously();
            IdTextBox.Text = signIn.PlayerId!;
            Log.Information($"=====> PlayerInfo --->{signIn.PlayerId}");
            DisplayCurrency();
        }
        catch (RequestFailedException)
        {
            Log.Error("Login broke.");
        }
    }

    private void DisplayCurrency()
    {
        CoinsTextBox.Text = $"Coins: {DataProvider.GameModel.Coins}";
        CreditsTextBox.Text = $"Credits: {DataProvider.GameModel.Credits}";
    }
}
