using Ironwake.Data.Models;

namespace Ironwake.Data.Online;

/// <summary>Stands for all online services while the player has no way to sign in.</summary>
public sealed class SignedOut : ICloudSaves, IEconomy, IRemoteConfiguration
{
    private static readonly Task<bool> No = Task.FromResult(false);

    public bool CanSignIn => false;

    public Task<bool> RestoreAsync(GameModel game) => No;

    public Task<bool> UploadAsync(GameModel game) => No;

    public Task<bool> SynchroniseAsync(GameModel game) => No;

    public Task<bool> FetchAsync() => No;
}
