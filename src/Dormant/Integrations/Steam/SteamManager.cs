namespace Ironwake.Integrations.Steam;

/// <summary>Stands for the store's client, with which this build doesn't talk.</summary>
public static class SteamManager
{
    public static bool Initialised => false;
}
