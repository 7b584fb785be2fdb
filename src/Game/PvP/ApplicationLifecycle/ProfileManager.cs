using Ironwake.Integrations.Discord;

namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>Which of this machine's accounts this copy of the game plays, and which there are.</summary>
public sealed class ProfileManager
{
    private const char Separator = ',';

    /// <summary>Empty for the usual one. The command line's, unless it is set.</summary>
    public string Profile { get => field ??= CommandLineBootstrap.AuthProfile ?? ""; set; }

    public IReadOnlyList<string> AvailableProfiles => Profiles;

    private List<string> Profiles => field ??= [.. ClientPrefs.GetAvailableProfiles().Split(Separator, StringSplitOptions.RemoveEmptyEntries)];

    public void CreateProfile(string name)
    {
        Profiles.Add(name);
        Save();
    }

    public void DeleteProfile(string name)
    {
        Profiles.Remove(name);
        Save();
    }

    private void Save() => ClientPrefs.SetAvailableProfiles(string.Concat(Profiles.Select(name => name + Separator)));
}
