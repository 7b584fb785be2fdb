using Ironwake.Content;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.PvP.Tests;

/// <summary>One whole game of several in this process, with all content and a fresh save.</summary>
public class GameDevice : Device
{
    public GameDevice() : this(isDrawn: false) { }

    protected GameDevice(bool isDrawn) : base(isDrawn)
    {
        GameContent.Load(Host);
        DataProvider.Initialise();
    }

    /// <summary>Starts a session over the test's queues, without services or lobby. The host makes the match record.</summary>
    public NetSession StartBareSession(bool isHost)
    {
        NetSession session = NetSession.Current ?? Host.Scenes.Active.Create(nameof(NetSession)).AddComponent<NetSession>();
        session.Transport = Transport;
        session.Config.Scenes.Add(SceneNames.PvP_BATTLE_SCENE);
        if (!(isHost ? session.StartHost() : session.StartClient()))
            throw new InvalidOperationException("The session doesn't start.");
        if (isHost)
            SynchedServerData.Create();
        return session;
    }

    /// <summary>On the host of a bare session that has its guest: writes two Tridents into the match record.</summary>
    public void EnterPlayers()
    {
        RandomGenerator.Seed(1);
        SynchedServerData record = SynchedServerData.Instance!;
        Enter(record.PlayerA, "Hostess", NetSession.HostId);
        Enter(record.PlayerB, "Guest", NetSession.Current!.ConnectedClients[^1]);
    }

    public override void Dispose()
    {
        base.Dispose();
        FactoryProvider.Clear();
    }

    private static void Enter(MatchPlayerData player, string name, ulong client)
    {
        player.Name.Value = name;
        player.ClientNetworkId.Value = client;
        player.CruiserID.Value = (int)HullType.Trident;
        player.Bodykit.Value = BodykitData.None;
        player.CaptainPrefabName.Value = StaticPrefabKeys.CaptainExos.GetCaptainExoKey((int)client).PrefabName;
    }
}
