namespace Ironwake.Data.RemoteConfiguration;

/// <summary>The news in one language.</summary>
public sealed record NewsLocale(string? Title, string? Body);
