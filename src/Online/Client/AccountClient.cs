/*
 * Holds the player's session and sends requests with its token. Sign-ins and renewals both run
 * through Share, so that callers join one that is running, and both end in BeginSession, which
 * stores the new session. Ask renews an ageing token beforehand and a refused one afterwards.
 * Signing out or switching profile goes through EndSession, which raises the turn, and an answer
 * that belongs to an older turn is dropped.
 */
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>Signs in, stays signed in, and asks the server in the player's name.</summary>
internal sealed class AccountClient(Connection connection, ClientFiles files, string profile) : ISignIn
{
    private static readonly TimeSpan WaitForSignIn = TimeSpan.FromSeconds(10);

    private string _profile = profile;
    private SignInReply? _session;
    /// <summary>
    /// In milliseconds of Environment.TickCount64, not a time of day.
    /// </summary>
    private long _renewAt;
    private Task _signingIn = Task.CompletedTask;
    /// <summary>
    /// Completed by a sign-in; UpdatePlayerName waits on it.
    /// </summary>
    private TaskCompletionSource _signedIn = new();

    /// <summary>Goes up whenever the player changes, so that a late answer can't sign the former one in.</summary>
    private int _turn;

    public event Action? SignedIn;

    public event Action? SignedOut;

    public event Action? Expired;

    public event Action<Exception>? SignInFailed;

    public bool IsSignedIn => _session is not null;

    public bool IsAuthorized => IsSignedIn;

    public string? PlayerId => _session?.PlayerId;

    public string? AccessToken => _session?.AccessToken;

    public Task SignInAnonymously() => IsSignedIn ? Task.CompletedTask : Share(SignInAsync);

    public void SignOut()
    {
        if (EndSession())
            SignedOut?.Invoke();
    }

    public void SwitchProfile(string profile)
    {
        if (IsSignedIn)
            throw new AuthenticationException(ErrorCodes.Conflict, "The profile can't change while a player is signed in.");

        // Nobody is signed in here, but a sign-in for the old profile may be running. This makes
        // its answer void and lets the next sign-in start afresh instead of joining it.
        EndSession();
        _profile = profile;
    }

    public async Task UpdatePlayerName(string name)
    {
        // WhenAny doesn't throw when the time is up, so the session is checked afterwards. A
        // signed-in player gets a zero delay and goes straight on.
        await Task.WhenAny(_signedIn.Task, Task.Delay(IsSignedIn ? TimeSpan.Zero : WaitForSignIn));
        if (!IsSignedIn)
            throw NotSignedIn();
        await Ask(Routes.SetName, new Named(name));
    }

    /// <summary>Asks the server. A token that has grown old, or that an emptied server has forgotten, is replaced first.</summary>
    public async Task<TReply> Ask<TRequest, TReply>(Route<TRequest, TReply> route, TRequest request)
    {
        if (IsSignedIn && Environment.TickCount64 >= _renewAt)
            await Share(RenewAsync);

        // Read after the renewal, to get the new token. The player may also have signed out during
        // that wait.
        SignInReply session = _session ?? throw NotSignedIn();
        try
        {
            return await connection.Post(route, request, session.AccessToken);
        }
        catch (RequestFailedException exception) when (exception.ErrorCode == ErrorCodes.Unauthorised)
        {
            // Another caller may have renewed the session while this request was under way; then
            // its new token is used without a second renewal.
            if (_session == session)
                await Share(RenewAsync);
            // A different player, or none, must not have this request sent in their name, so the
            // first refusal goes to the caller.
            if (PlayerId != session.PlayerId)
                throw;
            // Tried once more only: a second refusal reaches the caller.
            return await connection.Post(route, request, AccessToken);
        }
    }

    /// <summary>The same for a service with a kind of failure of its own.</summary>
    public async Task<TReply> Ask<TRequest, TReply>(
        Route<TRequest, TReply> route, TRequest request, Func<RequestFailedException, RequestFailedException> translate)
    {
        try
        {
            return await Ask(route, request);
        }
        catch (RequestFailedException exception)
        {
            throw translate(exception);
        }
    }

    private static AuthenticationException NotSignedIn() => new(ErrorCodes.Unauthorised, "Not signed in.");

    /// <summary>
    /// A failed task counts as completed too, so a failure doesn't block the next attempt.
    /// </summary>
    private Task Share(Func<Task> signIn) => _signingIn.IsCompleted ? _signingIn = signIn() : _signingIn;

    private async Task SignInAsync()
    {
        try
        {
            await BeginSession();
        }
        catch (RequestFailedException exception)
        {
            SignInFailed?.Invoke(exception);
            throw;
        }

        _signedIn.TrySetResult();
        SignedIn?.Invoke();
    }

    private async Task RenewAsync()
    {
        // Compared in the filter below, so that a renewal outlived by its session can't end the
        // one that followed.
        int turn = _turn;
        try
        {
            await BeginSession();
        }
        catch (AuthenticationException exception)
            when (turn == _turn && exception.ErrorCode is ErrorCodes.Unauthorised or ErrorCodes.Forbidden)
        {
            // Reached only when the account itself is refused or its file can't be used. Other
            // failures, such as a lost connection, leave the session in place for a later try.
            if (EndSession())
                Expired?.Invoke();
            throw;
        }
    }

    private async Task BeginSession()
    {
        (int turn, string profile) = (_turn, _profile);
        SignInReply session;
        try
        {
            session = await connection.SignIn(() => files.GetSecret(profile));
        }
        catch (RequestFailedException exception) when (exception.ErrorCode is >= ErrorCodes.Malformed and < ErrorCodes.RateLimited)
        {
            // RenewAsync recognises a refusal by this type. Codes from RateLimited upwards pass
            // through unchanged.
            throw new AuthenticationException(exception.ErrorCode, exception.Message);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new AuthenticationException(ErrorCodes.Unauthorised, "The account's file can't be used.", exception);
        }

        // If the turn was 3 at the start and SignOut made it 4 during the wait, the reply is
        // discarded.
        if (turn != _turn)
            throw new AuthenticationException(ErrorCodes.Conflict, "The player has signed out meanwhile.");
        _session = session;
        // Renewal falls due at half the lifetime: a token of 3600 seconds is replaced after 1800,
        // or 1,800,000 ms.
        _renewAt = Environment.TickCount64 + (long)TimeSpan.FromSeconds(session.LifetimeInS / 2).TotalMilliseconds;
    }

    /// <summary>Tells whether there was one.</summary>
    private bool EndSession()
    {
        bool wasSignedIn = IsSignedIn;
        // Raised even when nobody is signed in, because a sign-in may still be running.
        _turn++;
        _session = null;
        _signingIn = Task.CompletedTask;
        // Replaced only if it was completed; otherwise those already waiting would miss the next
        // sign-in.
        if (wasSignedIn)
            _signedIn = new TaskCompletionSource();
        return wasSignedIn;
    }
}
