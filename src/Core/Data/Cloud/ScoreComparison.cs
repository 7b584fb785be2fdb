using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Models;

namespace Ironwake.Data.Cloud;

/// <summary>Tells whether the cloud record is ahead of the saved game, or may hold what that lacks.</summary>
public static class ScoreComparison
{
    public static PreUploadDecision Decide(SaveGameModel? cloud, GameModel local)
    {
        if (!IsCloudModelPlausible(cloud))
            return PreUploadDecision.Upload;

        bool isAhead = cloud.LifetimeDestructionScore == local.LifetimeDestructionScore
            ? cloud.IsNewerThan(local)
            : cloud.LifetimeDestructionScore > local.LifetimeDestructionScore;

        // Two devices may each have won what the other hasn't, however far they have come.
        return isAhead || !cloud.IsOwn ? PreUploadDecision.MergeThenUpload : PreUploadDecision.Upload;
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
