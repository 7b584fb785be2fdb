/*
 * Registers a red and a blue ball as templates and spawns them for the two players of a match.
 * OnCreated registers both, then, if there is no current session, starts a host of its own and
 * creates the match data that the click methods read. Spawn finds a ball by its template's name,
 * and OnGone takes down only a session that was started here.
 */
using System.Net;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Network;
using Ironwake.Engine.Physics;
using Ironwake.PvP.Matchplay;

namespace Ironwake.Scenes.Test.Small;

/// <summary>Spawns a ball for either player of a match. Without a session it hosts one, on this machine.</summary>
internal sealed class TestSpawn : SceneComponent
{
    private const string RedBall = "RedBall";
    private const string BlueBall = "BlueBall";
    private const int AnyFreePort = 0;
    private const ulong FirstGuest = 1;

    private static readonly Vector2 Throw = new(2, 7);

    private NetSession? _ownSession;

    public void OnClickRedBall() => Spawn(RedBall, SynchedServerData.Instance?.PlayerA);

    public void OnClickBlueBall() => Spawn(BlueBall, SynchedServerData.Instance?.PlayerB);

    protected override void OnCreated()
    {
        GameHost.Current.Assets.RegisterTemplate(RedBall, () => CreateBall(RedBall, new Colour(1, 0, 0), Throw));
        // The blue ball flies the other way, at (-2, 7).
        GameHost.Current.Assets.RegisterTemplate(BlueBall, () => CreateBall(BlueBall, new Colour(0, 0, 1), Throw with { X = -Throw.X }));
        if (NetSession.Current is not null)
            return;

        _ownSession = SceneObject.Scene!.Create(nameof(NetSession)).AddComponent<NetSession>();
        // The transport has to be in place before StartHost uses it.
        _ownSession.Transport = new AddressTransport(IPAddress.Loopback.ToString(), AnyFreePort);
        _ownSession.StartHost();
        // No guest has connected, so the second player gets an id by hand; the blue ball's owner
        // is taken from it.
        SynchedServerData.Create().PlayerB.ClientNetworkId.Value = FirstGuest;
    }

    protected override void OnGone() => _ownSession?.SceneObject.Destroy();

    private static void Spawn(string ball, MatchPlayerData? owner)
    {
        // Nothing is spawned on a guest, without a session or without match data.
        if (NetSession.Current is { IsHost: true } session && owner is not null)
            session.Config.Templates.Create(ball)!.Spawn(owner.ClientNetworkId.Value, destroyWithScene: true);
    }

    private static SceneObject CreateBall(string name, Colour colour, Vector2 velocity)
    {
        SceneObject ball = new(name);
        ball.AddComponent<NetObject>();
        ball.AddComponent<NetTransform>();
        ball.AddComponent(new SpriteRenderer(new SoftSprite(SoftShape.Fireball, 1)) { Tint = colour, SortingLayer = SortingLayers.MARKERS });
        ball.AddComponent(new Body { Velocity = velocity });
        return ball;
    }
}
