namespace Ironwake.UI.Panels;

public enum PanelState
{
    Shown = 0,
    Hidden = 1,

    /// <summary>On the way to one of the others.</summary>
    Sliding = 2,
}
