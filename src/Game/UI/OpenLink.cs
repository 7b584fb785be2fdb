using Ironwake.Engine;

namespace Ironwake.UI;

/// <summary>Gives a button a web page to open.</summary>
public sealed class OpenLink : SceneComponent
{
    public required string LinkString { get; init; }

    public void Open() => GameHost.Current.Window.OpenLink(LinkString);
}
