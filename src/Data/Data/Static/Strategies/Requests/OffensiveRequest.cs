namespace Ironwake.Data.Static.Strategies.Requests;

/// <summary>Asks for one kind of attack.</summary>
public sealed class OffensiveRequest(OffensiveType type, OffensiveFocus focus)
{
    public OffensiveRequest(OffensiveRequest requestToCopy)
        : this(requestToCopy.Type, requestToCopy.Focus) => NumOfSlotsToUse = requestToCopy.NumOfSlotsToUse;

    public OffensiveType Type { get; } = type;

    public OffensiveFocus Focus { get; } = focus;

    /// <summary>How many buildings the request becomes; set when the strategy turns into a build order.</summary>
    public int NumOfSlotsToUse { get; set; }

    public override string ToString() => $"{Type}/{Focus}, {NumOfSlotsToUse} slots";
}
