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

    private static readonly TimeSpan TokenLifetime = TimeSpan.FromHours(2);

    /// <summary>Opens the secret's account, or makes it.</summary>
    /// <remarks>The id follows from the secret, so a server that has lost its data gives a player the same one again.</remarks>
    public async Task<SignInReply> SignIn(SignInRequest request, HttpContext context)
    {
        Refusal.Unless(request.Secret.Length == SignInRequest.SecretLength, $"A secret has {SignInRequest.SecretLength} bytes.");
        string hash = Codes.Hash(request.Secret);
        string player = Base64Url.EncodeToString(HMACSHA256.HashData(request.Secret, "player id"u8).AsSpan(0, IdLengthInBytes));
        string? known = await database.Read(sql => sql.ExecuteScalarAsync<string?>(
            "SELECT secret_hash FROM accounts WHERE player_id = @player", new { player }));
        if (known is null)
        {
            limits.RefuseTooManyAccounts(context);
            await database.Write(player, sql => sql.ExecuteAsync(
                "INSERT INTO accounts VALUES (@player, @hash, '') ON CONFLICT DO NOTHING", new { player, hash }));
        }
        else if (known != hash)
        {
            throw new Refusal(ErrorCodes.Unauthorised, "The secret doesn't open this account.");
        }

        return new SignInReply(player, CreateToken(player), (int)TokenLifetime.TotalSeconds);
    }

    /// <remarks>A token may outlive its account, which a restored backup lacks. The game then signs in again, and so makes it anew.</remarks>
    public async Task SetName(string player, Named request)
    {
        Refusal.UnlessName(request.Name, "A player's name", LongestName);
        int numOfAccounts = await database.Write(player, sql => sql.ExecuteAsync(
            "UPDATE accounts SET name = @name WHERE player_id = @player", new { player, name = request.Name }));
        if (numOfAccounts == 0)
            throw new Refusal(ErrorCodes.Unauthorised, "The server doesn't know this account.");
    }

    public string CreateToken(string player) => tokens.Get(Scheme).BearerTokenProtector.Protect(new AuthenticationTicket(
        new ClaimsPrincipal(new ClaimsIdentity([new Claim(ClaimTypes.Name, player)], Scheme)),
        new AuthenticationProperties { ExpiresUtc = options.Time.GetUtcNow() + TokenLifetime },
        Scheme));
}
