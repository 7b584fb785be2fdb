using System.Security.Cryptography;

namespace Ironwake.Services;

/// <summary>Makes the codes that players read to each other, and keeps secrets in a form that gives nothing away.</summary>
internal static class Codes
{
    /// <summary>Without those that are mistaken for each other: 0 and O, 1, I and L.</summary>
    private const string Letters = "23456789ABCDEFGHJKMNPQRSTUVWXYZ";

    private const int Length = 6;

    /// <summary>A code that nobody can foresee, and that isn't in use.</summary>
    public static async Task<string> Draw(Func<string, Task<bool>> isTaken)
    {
        while (true)
        {
            string code = RandomNumberGenerator.GetString(Letters, Length);
            if (!await isTaken(code))
                return code;
        }
    }

    /// <remarks>Our secrets are long and random, so they need neither salt nor a slow hash.</remarks>
    public static string Hash(byte[] secret) => Convert.ToHexStringLower(SHA256.HashData(secret));
}
