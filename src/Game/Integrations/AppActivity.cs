namespace Ironwake.Integrations;

/// <summary>Gives the platform's <see cref="IAppActivity"/>. A desktop has none, and says so when it is asked to end it.</summary>
public static class AppActivity
{
    public static IAppActivity Current { get; set; } = new NotAvailable();

    private sealed class NotAvailable : IAppActivity
    {
        public void FinishAndRemoveTask() => Finish();

        public void Finish() => throw new PlatformNotSupportedException("Activities are not available here.");
    }
}
