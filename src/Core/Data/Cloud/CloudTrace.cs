using System.Globalization;

namespace Ironwake.Data.Cloud;

/// <summary>Counts what became of saves, uploads and downloads, for the log.</summary>
internal sealed class CloudTrace
{
    public int SaveGameCalls { get; set; }

    public int UploadAttempts { get; set; }

    public int UploadSuccesses { get; set; }

    public int UploadFailures { get; set; }

    public int Throttled { get; set; }

    public int Suppressed { get; set; }

    public int NotInitialised { get; set; }

    public int NotSignedIn { get; set; }

    public int RecoveryPending { get; set; }

    public int LoadAttempts { get; set; }

    public int LoadSuccesses { get; set; }

    public int LoadsNotFound { get; set; }

    public int LoadErrors { get; set; }

    public int Flushes { get; set; }

    public int Merges { get; set; }

    public DateTimeOffset? LastUpload { get; set; }

    public DateTimeOffset? LastLoad { get; set; }

    public string Counts =>
        $"SaveGame={SaveGameCalls} | CloudSave: attempt={UploadAttempts} ok={UploadSuccesses} fail={UploadFailures} "
        + $"throttled={Throttled} suppressed={Suppressed} notInit={NotInitialised} notSignedIn={NotSignedIn} recoveryPending={RecoveryPending} | "
        + $"CloudLoad: attempt={LoadAttempts} ok={LoadSuccesses} notFound={LoadsNotFound} err={LoadErrors} | "
        + $"FlushDirty={Flushes} SmartMerge={Merges}";

    public string Times => $"lastSaveOkUtc={Show(LastUpload)} lastLoadOkUtc={Show(LastLoad)}";

    private static string Show(DateTimeOffset? time) => time?.ToString("HH:mm:ss", CultureInfo.InvariantCulture) ?? "never";
}
