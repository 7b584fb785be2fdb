using Ironwake.Data.Models;
using Ironwake.Data.Online;

namespace Ironwake.Data;

public static partial class DataProvider
{
    private static readonly SignedOut SignedOut = new();

    private static bool _isCloudRecoveryPending;

    /// <summary>Services are set before <see cref="Initialise"/>. Without them the game is played offline.</summary>
    public static ICloudSaves CloudSaves { get; set; } = SignedOut;

    public static IEconomy Economy { get; set; } = SignedOut;

    public static IRemoteConfiguration RemoteConfiguration { get; set; } = SignedOut;

    /// <summary>
    /// Whether the server may still hold an older game for a player who seems to be new here. Until that is settled
    /// nothing is saved, so that the new game can't take the older one's place.
    /// </summary>
    private static bool IsBootCloudRecoveryPending =>
        _isCloudRecoveryPending && (IsFirstRunNoLocalSave || LooksLikeFreshResetLocalSave(GameModel));

    /// <summary>
    /// Takes over what the server knows, as far as the player is signed in, and saves. Called once, when the
    /// program has started.
    /// </summary>
    public static async Task SynchroniseAsync()
    {
        try
        {
            if (IsBootCloudRecoveryPending)
                await CloudSaves.RestoreAsync(GameModel);
            await RemoteConfiguration.FetchAsync();
            await Economy.SynchroniseAsync(GameModel);
        }
        finally
        {
            ReleaseBootCloudRecoveryDeferral();
            SaveGame();
        }
    }

    /// <summary>From now on every save is written at once.</summary>
    public static void ReleaseBootCloudRecoveryDeferral() => _isCloudRecoveryPending = false;

    private static bool LooksLikeFreshResetLocalSave(GameModel game) =>
        game is
        {
            NumOfLevelsCompleted: 0, NumOfSideQuestsCompleted: 0, LifetimeDestructionScore: 0,
            PurchasedExos.Count: <= 1, PurchasedVariants.Count: 0,
        };
}
