namespace Ironwake.Tutorial.Highlighting;

/// <summary>Where on the screen the highlighted thing is.</summary>
public sealed class HighlightArgs;
