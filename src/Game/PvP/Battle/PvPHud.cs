using Ironwake.PvP.Heckles;

namespace Ironwake.PvP.Battle;

/// <summary>What the display of an online battle has beyond that of any battle.</summary>
public sealed record PvPHud(PvPHecklePanelController HecklePanel, PvPCaptainExoHUDController Captains, PvPMessageBox MessageBox);
