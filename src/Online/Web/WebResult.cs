namespace Ironwake.Online;

/// <summary>How a web request ended.</summary>
/// <param name="Status">The answer's HTTP status; 0 if there was none.</param>
/// <param name="Error">Nothing after a success.</param>
public readonly record struct WebResult(int Status, string? Error)
{
    public bool Ok => Error is null;
}
