namespace Ironwake.Integrations.Discord;

/// <summary>What the command line asks of online play.</summary>
// PENDING(issue 21): reading the arguments, and the join codes.
public static class CommandLineBootstrap
{
    /// <summary>The account to sign in with, if not the usual one.</summary>
    public static string? AuthProfile { get; set; }
}
