namespace Ironwake.Online.Protocol;

/// <summary>One thing that a server can be asked: JSON is posted to the path, and JSON comes back.</summary>
public sealed record Route<TRequest, TReply>(string Path);
