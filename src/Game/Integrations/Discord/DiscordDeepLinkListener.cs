using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Integrations.Discord;

/// <summary>Takes the join links that the platform hands to the running game.</summary>
public sealed class DiscordDeepLinkListener : SceneComponent
{
    private readonly IAppActivation _activation = PlatformServices.Activation;

    private DiscordDeepLinkListener() { }

    public static DiscordDeepLinkListener? Instance { get => field.Exists() ? field : null; private set; }

    public static void Ensure() =>
        Instance ??= GameHost.Current.Scenes.Persistent.Create(nameof(DiscordDeepLinkListener)).AddComponent(new DiscordDeepLinkListener());

    protected override void OnCreated()
    {
        _activation.LinkOpened += OnDeepLink;
        OnDeepLink(_activation.LaunchLink);
    }

    protected override void OnGone() => _activation.LinkOpened -= OnDeepLink;

    private void OnDeepLink(string? link)
    {
        if (PendingJoinCodeRouter.TryParseUri(link, "deeplink"))
            PendingJoinCodeRouter.ConsumeAsync().Forget("Following a join link");
    }
}
