namespace Ironwake.Tutorial.Highlighting;

/// <summary>Works out where things are on the screen.</summary>
public class HighlightArgsFactory;
