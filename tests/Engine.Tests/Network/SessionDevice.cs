using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

/// <summary>A game of nothing but a session, three templates and two scenes.</summary>
public sealed class SessionDevice : Device
{
    public SessionDevice()
    {
        foreach (string name in (string[])["record", "player", "ship"])
            Host.Assets.RegisterTemplate(name, () => Build(name));
        Host.Assets.RegisterTemplate("local", () => new SceneObject("local"));
        Host.Scenes.Register("Arena", scene => scene.Add(Build("umpire")));
        Host.Scenes.Register("Shop", _ => { });

        Session = Host.Scenes.Active.Create("session").AddComponent<NetSession>();
        Session.Config.Scenes.Add("Arena");
        (Session.Config.Approval, Session.Config.PlayerTemplate) = (true, "player");
        Session.Approve = Approve;
        Session.ServerStarted += () => Heard.Add("started");
        Session.ClientConnected += client => Heard.Add($"connected {client} of {Session.ConnectedClients.Count}");
        Session.ClientDisconnected += client => Heard.Add($"disconnected {client} {Session.DisconnectReason}".Trim());
        Session.TransportFailed += () => Heard.Add("cut off");
    }

    public NetSession Session { get; }

    public List<string> Heard { get; } = [];

    /// <summary>The answers that were put off, while there is such a list.</summary>
    public List<ApprovalResponse>? Undecided { get; set; }

    public void StartHost()
    {
        Session.Transport = Transport;
        Assert.True(Session.StartHost());
        Session.Scenes!.LoadedByAll += result => Heard.Add($"loaded by {result.Completed.Count}, not by {result.TimedOut.Count}");
    }

    public void StartGuest()
    {
        Session.Transport = Transport;
        Assert.True(Session.StartClient());
    }

    public Probe Spawn(string key, ulong owner = NetSession.HostId)
    {
        NetObject thing = Session.Config.Templates.Create(key)!;
        thing.Spawn(owner, destroyWithScene: key == "ship");
        return thing.SceneObject.GetRequiredComponentInChildren<Probe>();
    }

    public Probe[] FindAll(string name) => [.. Host.Scenes.FindAll<Probe>(includeInactive: true).Where(probe => probe.Object.SceneObject.Name == name)];

    public Probe Find(string name) => FindAll(name).Single();

    public string[] TakeHeard()
    {
        string[] heard = [.. Heard];
        Heard.Clear();
        return heard;
    }

    private SceneObject Build(string name)
    {
        SceneObject root = new(name);
        root.AddComponent<NetObject>();
        root.AddComponent(new NetTransform());
        SceneObject part = root.AddChild("part");
        part.IsActive = false;
        part.AddComponent(new Probe(Heard));
        return root;
    }

    private void Approve(ApprovalRequest request, ApprovalResponse response)
    {
        if (request.ClientId == NetSession.HostId)
            Spawn("record").Stored.Value = 7;
        (response.Approved, response.CreatePlayerObject, response.Reason) = (Session.ConnectedClients.Count < 2, true, "full");
        response.Pending = Undecided is not null;
        Undecided?.Add(response);
    }
}
