namespace Ironwake.Platform;

/// <summary>The activity that shows the game on an Android device. Any call may throw.</summary>
public interface IActivity
{
    bool IsAvailable { get; }

    void RunOnUiThread(Action task);

    /// <summary>Only inside <see cref="RunOnUiThread"/>.</summary>
    void SetSystemUiVisibility(int flags);

    void FinishAndRemoveTask();

    void FinishAffinity();

    void Finish();
}
