using Ironwake.Content;
using Ironwake.Data;
using Ironwake.Engine.Network;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.PvP.Tests;

/// <summary>One whole game of several in this process, with all content and a fresh save.</summary>
public class GameDevice : Device
{
    public GameDevice()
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
        Assert.True(isHost ? session.StartHost() : session.StartClient());
        if (isHost)
            SynchedServerData.Create();
        return session;
    }

    public override void Dispose()
    {
        base.Dispose();
        FactoryProvider.Clear();
    }
}
