namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A description of a sound that can't be read or played. The message names file and field.</summary>
public sealed class DescriptionException(string file, string problem, Exception? cause = null)
    : Exception($"{file}: {problem}", cause);
