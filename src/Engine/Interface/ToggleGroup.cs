namespace Ironwake.Engine.Interface;

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Whether the one that is on can be turned off, so that none is.</summary>
    public bool AllowsNone { get; init; }

    /// <summary>The one that is on.</summary>
    public Toggle? Chosen => _toggles.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn)
            TurnOthersOff(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool CanTurnOff(Toggle toggle) => AllowsNone || _toggles.Exists(other => other != toggle && other.IsOn);

    internal void TurnOthersOff(Toggle chosen)
    {
        foreach (Toggle toggle in _toggles.ToArray())
        {
            if (toggle != chosen)
                toggle.IsOn = false;
        }
    }
}
