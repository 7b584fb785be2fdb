namespace Ironwake.Cruisers.Slots;

/// <summary>Shows where the chosen building can go.</summary>
public class SlotHighlighter;
