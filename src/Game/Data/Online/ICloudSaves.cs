using Ironwake.Data.Models;

namespace Ironwake.Data.Online;

/// <summary>The player's saved game on the server.</summary>
public interface ICloudSaves
{
    /// <summary>Whether the server may still hold an older game for a player who seems to be new here.</summary>
    bool CanSignIn { get; }

    /// <summary>Merges the server's copy into the game, and tells whether there was one.</summary>
    Task<bool> RestoreAsync(GameModel game);

    /// <summary>Copies the game to the server, and tells whether that worked.</summary>
    Task<bool> UploadAsync(GameModel game);
}
