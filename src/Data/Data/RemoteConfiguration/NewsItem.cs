namespace Ironwake.Data.RemoteConfiguration;

/// <summary>The news as the player is to read them.</summary>
public sealed record NewsItem(string? Id, string Title, string Body);
