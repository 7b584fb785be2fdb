namespace Ironwake.Data.Static.Strategies.Requests;

/// <summary>How many slots of its cruiser the opponent gives to one kind of attack.</summary>
public enum OffensiveFocus
{
    /// <summary>One at most, each time that slots are given out.</summary>
    Low = 0,

    /// <summary>Also a share of those left once every kind has one.</summary>
    High = 1,
}
