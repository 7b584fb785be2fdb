using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>Shows one captain at a time below an object. Of two that are asked for, the later one stays.</summary>
public sealed class CaptainPreview(SceneObject container, float scale = 1)
{
    private const int NONE = -1;

    private SceneObject? _figure;
    private int _wanted = NONE;

    /// <summary>The captain who is shown; −1 for none.</summary>
    public int Index { get; private set; } = NONE;

    public async Task ShowAsync(int captainIndex)
    {
        _wanted = captainIndex;
        CaptainExo template = await PrefabFactory.GetCaptainExoAsync(StaticPrefabKeys.CaptainExos.GetCaptainExoKey(captainIndex));
        if (_wanted != captainIndex || Index == captainIndex || !container.Exists())
            return;

        _figure?.DestroyNow();
        _figure = template.SceneObject.Template!.Instantiate(container);
        _figure.Transform.LocalScale = new Vector3(scale);
        Index = captainIndex;
    }

    public void Remove()
    {
        _figure?.Destroy();
        _figure = null;
        _wanted = Index = NONE;
    }
}
