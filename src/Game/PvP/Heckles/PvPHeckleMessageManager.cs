using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.UI.BattleScene;

namespace Ironwake.PvP.Heckles;

/// <summary>Carries a heckle to both devices, where it is shown on the side of the player who sent it.</summary>
public sealed class PvPHeckleMessageManager : NetComponent
{
    private readonly Dictionary<Team, int> _numOfSent = [];
    private NetCall<int>? _send;
    private NetCall<(int HeckleIndex, Team Sender)>? _display;

    public required HeckleMessage LeftMessage { get; init; }

    public required HeckleMessage RightMessage { get; init; }

    /// <summary>Without a session nothing happens.</summary>
    public void SendHeckle(int heckleIndex) => _send?.Send(heckleIndex);

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _send = registry.ToHost<int>(SendHeckleServerRpc, Callers.Anybody);
        _display = registry.ToAll<(int HeckleIndex, Team Sender)>(heckle => DisplayHeckleMessageClientRpc(heckle.HeckleIndex, heckle.Sender));
    }

    private static bool IsHeckle(int index) => index >= 0 && index < StaticData.Heckles.Count;

    /// <summary>A player has a few heckles, and says each once.</summary>
    private void SendHeckleServerRpc(int heckleIndex, ulong sender)
    {
        Team team = sender == NetSession.HostId ? Team.LEFT : Team.RIGHT;
        int numOfSent = _numOfSent.GetValueOrDefault(team);
        if (!IsHeckle(heckleIndex) || numOfSent >= Loadout.NumOfHeckles)
            return;

        _numOfSent[team] = numOfSent + 1;
        _display!.Send((heckleIndex, team));
    }

    private void DisplayHeckleMessageClientRpc(int heckleIndex, Team sender)
    {
        if (IsHeckle(heckleIndex) && DataProvider.SettingsManager.HecklesAllowed)
            (sender == Team.LEFT ? LeftMessage : RightMessage).Show(heckleIndex);
    }
}
