namespace Ironwake.Data.Cloud;

/// <summary>What came of asking for the cloud record.</summary>
public enum CloudLoadOutcome
{
    Success,

    /// <summary>There is none, or it carries nothing.</summary>
    NotFound,

    /// <summary>No answer in time, or one that can't be read.</summary>
    Error,

    /// <summary>It can be read, but can't be true.</summary>
    Invalid,
}
