namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A state that a shutdown or a broken link ends.</summary>
public abstract class OnlineState(ConnectionManager manager) : ConnectionState(manager)
{
    public override void OnUserRequestedShutdown() => Manager.ChangeState(Manager.Offline);

    public override void OnTransportFailure() => Manager.ChangeState(Manager.Offline);
}
