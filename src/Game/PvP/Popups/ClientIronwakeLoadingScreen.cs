using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Network;
using Ironwake.PvP.ApplicationLifecycle;

namespace Ironwake.PvP.Popups;

/// <summary>Shows a named bar for each other player until all have the host's scene.</summary>
public sealed class ClientIronwakeLoadingScreen : SceneComponent, INetworkObject
{
    private readonly List<(Label Name, Image Filling)> _bars = [];

    /// <summary>All that is shown.</summary>
    public required SceneObject Panel { get; init; }

    /// <summary>Adds a row to the panel. Its name's parent is the whole row.</summary>
    public required Func<(Label Name, Image Filling)> CreateBar { get; init; }

    public static string GetPlayerName(ulong clientId) =>
        PersistentPlayerRuntimeCollection.Shared.TryGetPlayer(clientId, out PersistentPlayer? player) ? player.NetworkNameState.Name.Value : "";

    public void DestroyNetworkObject() => SceneObject.Destroy();

    protected override void OnCreated() => GameHost.Current.Scenes.Keep(SceneObject);

    protected override void OnFrame()
    {
        int numOfBars = 0;
        bool isLoading = false;
        if (NetSession.Current is { Scenes: { CurrentName: not null } scenes } session)
        {
            for (int i = 0; i < session.ConnectedClients.Count; i++)
            {
                ulong client = session.ConnectedClients[i];
                isLoading |= !scenes.IsLoadedBy(client);
                if (client != session.LocalClientId)
                    UpdateOtherPlayerProgressBar(client, numOfBars++, scenes.IsLoadedBy(client));
            }
        }

        Panel.IsActive = isLoading;
        for (int i = 0; i < _bars.Count; i++)
            _bars[i].Name.SceneObject.Parent!.IsActive = i < numOfBars;
    }

    /// <summary>A scene is loaded within one frame, so a bar is empty or full.</summary>
    private void UpdateOtherPlayerProgressBar(ulong clientId, int index, bool isLoaded)
    {
        if (index == _bars.Count)
            _bars.Add(CreateBar());
        _bars[index].Name.Text = GetPlayerName(clientId);
        _bars[index].Filling.FillAmount = isLoaded ? 1 : 0;
    }
}
