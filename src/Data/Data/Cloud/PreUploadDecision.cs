namespace Ironwake.Data.Cloud;

/// <summary>What is to happen before the saved game replaces the cloud record.</summary>
public enum PreUploadDecision
{
    Upload,

    /// <summary>What the cloud holds is unknown, so it stays.</summary>
    Skip,
    MergeThenUpload,
    UploadForced,
}
