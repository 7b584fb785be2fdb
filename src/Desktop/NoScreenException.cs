namespace Ironwake.Desktop;

/// <summary>The machine can't show the game.</summary>
internal sealed class NoScreenException(string? reason)
    : Exception($"No window can be opened: there is no screen, or it lacks OpenGL 3.3. ({reason})");
