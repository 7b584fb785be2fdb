namespace Ironwake.Utils.Network;

/// <summary>
/// Signs in to the game's online account with the proof of another one. A call that fails faults with a
/// <see cref="Online.RequestFailedException"/>.
/// </summary>
public interface IExternalSignIn
{
    /// <summary>The error code of an account that belongs to another player already.</summary>
    const int AccountAlreadyLinked = 10003;

    bool IsSignedIn { get; }

    Task SignInWithGooglePlayGamesAsync(string authCode);

    Task SignInWithGoogleAsync(string idToken);

    Task LinkWithGoogleAsync(string idToken);
}
