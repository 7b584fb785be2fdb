using Ironwake.UI;

namespace Ironwake.Scenes.Test.UI;

/// <summary>A panel that slides in and out.</summary>
internal sealed class SlidingPanelTestGod : SceneComponent
{
    public required SlidingPanel Panel { get; init; }

    public void Show() => Panel.Show();

    public void Hide() => Panel.Hide();

    protected override void OnCreated() => Panel.Initialise();
}
