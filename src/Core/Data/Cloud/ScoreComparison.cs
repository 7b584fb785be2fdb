using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Models;

namespace Ironwake.Data.Cloud;

/// <summary>Tells whether the cloud record holds something that the saved game lacks.</summary>
public static class ScoreComparison
{
    public static PreUploadDecision Decide(SaveGameModel? cloud, GameModel local)
    {
        if (!IsCloudModelPlausible(cloud))
            return PreUploadDecision.Upload;

        // Another device's record may hold what this game lacks, however far each has come.
        return local.Shares?.IsPast(cloud) == true && !cloud.IsNewerThan(local) ? PreUploadDecision.Upload : PreUploadDecision.MergeThenUpload;
    }

    public static bool IsCloudModelPlausible([NotNullWhen(true)] SaveGameModel? cloud) => cloud?.LooksLikeValidCloudBlob() == true;
}

/// <summary>What is to happen before the saved game replaces the cloud record.</summary>
public enum PreUploadDecision
{
    Upload,

    /// <summary>What the cloud holds is unknown, so it stays.</summary>
    Skip,
    MergeThenUpload,
    UploadForced,
}
