using System.Buffers.Text;
using System.Security.Claims;
using System.Security.Cryptography;
using Dapper;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Hosting;
using Ironwake.Services.Storage;
using Microsoft.AspNetCore.Authentication;
using Microsoft.AspNetCore.Authentication.BearerToken;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Options;

namespace Ironwake.Services.Accounts;

/// <summary>Anonymous accounts, their names and their tokens.</summary>
internal sealed class AccountService(Database database, ServicesOptions options, IOptionsMonitor<BearerTokenOptions> tokens, Limits limits)
{
    private const string Scheme = BearerTokenDefaults.AuthenticationScheme;
    private const int IdLengthInBytes = 21;
    private const int LongestName = 100;

    /// <summary>Who comes again after a day is a player. Whoever doesn't is forgotten after a fortnight, and is the same player if they come then.</summary>
    private const int TrialInS = 24 * 60 * 60, KeptForS = 14 * TrialInS;

    private static readonly TimeSpan TokenLifetime = TimeSpan.FromHours(2);

    private long Now => options.Time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Opens the secret's account, or makes it.</summary>
    /// <remarks>The id follows from the secret, so a server that has lost its data gives a player the same one again.</remarks>
    public async Task<SignInReply> SignIn(SignInRequest request, HttpContext context)
    {
        Refusal.Unless(request.Secret.Length == SignInRequest.SecretLength, $"A secret has {SignInRequest.SecretLength} bytes.");
        string hash = Codes.Hash(request.Secret);
        string player = Base64Url.EncodeToString(HMACSHA256.HashData(request.Secret, "player id"u8).AsSpan(0, IdLengthInBytes));
        Account? known = await database.Read(sql => sql.QuerySingleOrDefaultAsync<Account>(
            "SELECT secret_hash AS Hash, tried_at AS TriedAt FROM accounts WHERE player_id = @player", new { player }));
        if (known is null)
        {
            limits.RefuseTooManyAccounts(context);
            await DeleteUntried();
        }
        else if (known.Hash != hash)
        {
            throw new Refusal(ErrorCodes.Unauthorised, "The secret doesn't open this account.");
        }

        if (known is null || known.TriedAt < Now - TrialInS)
        {
            await database.Write(player, sql => sql.ExecuteAsync(
                """
                INSERT INTO accounts (player_id, secret_hash, name, tried_at) VALUES (@player, @hash, '', @now)
                ON CONFLICT (player_id) DO UPDATE SET tried_at = NULL
                """,
                new { player, hash, now = Now }));
        }

        return new SignInReply(player, CreateToken(player), (int)TokenLifetime.TotalSeconds);
    }

    public Task SetName(string player, Named request)
    {
        Refusal.UnlessName(request.Name, "A player's name", LongestName);
        return database.Write(player, sql => sql.ExecuteAsync("UPDATE accounts SET name = @name WHERE player_id = @player", new { player, name = request.Name }));
    }

    public string CreateToken(string player) => tokens.Get(Scheme).BearerTokenProtector.Protect(new AuthenticationTicket(
        new ClaimsPrincipal(new ClaimsIdentity([new Claim(ClaimTypes.Name, player)], Scheme)),
        new AuthenticationProperties { ExpiresUtc = options.Time.GetUtcNow() + TokenLifetime },
        Scheme));

    private Task DeleteUntried() => database.Write(nameof(AccountService), async sql =>
    {
        List<string> players = [.. await sql.QueryAsync<string>(
            "DELETE FROM accounts WHERE tried_at < @oldest RETURNING player_id", new { oldest = Now - KeptForS })];
        foreach (string table in (string[])["saves", "balances", "inventory", "scores"])
            await sql.ExecuteAsync($"DELETE FROM {table} WHERE player_id = @player", players.Select(player => new { player }));
    });

    private sealed record Account(string Hash, long? TriedAt);
}
