namespace Ironwake.Utils.Fetchers.Cache;

/// <summary>How far the loading of something has come.</summary>
/// <param name="Stage">What is loading.</param>
/// <param name="Fraction">From 0 to 1.</param>
/// <param name="Message">The same in words.</param>
public readonly record struct LoadProgress(string Stage, float Fraction, string Message);
