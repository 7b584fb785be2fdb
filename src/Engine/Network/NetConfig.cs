namespace Ironwake.Engine.Network;

/// <summary>What a session is told before it starts.</summary>
public sealed class NetConfig
{
    /// <summary>What this device says of itself when it asks to be let in.</summary>
    public byte[] Payload { get; set; } = [];

    /// <summary>Whether the host asks <see cref="NetSession.Approve"/>. If not, everybody is let in.</summary>
    public bool Approval { get; set; }

    /// <summary>Whether the host may load scenes for all.</summary>
    public bool SceneManagement { get; set; } = true;

    /// <summary>The scenes into which a guest follows its host.</summary>
    public HashSet<string> Scenes { get; } = [];

    /// <summary>Whether a guest must have the very <see cref="Templates"/> of the host.</summary>
    public bool SameTemplatesCheck { get; set; } = true;

    /// <summary>The key of the object that each player is given, if any.</summary>
    public string? PlayerTemplate { get; set; }

    public NetTemplates Templates { get; } = new();
}
