using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.HomeScreen;

/// <summary>Shows one of its children at a time, drawn anew every few seconds.</summary>
public sealed class HomeScreenBillboardImageRotator : SceneComponent
{
    public const float IntervalInS = 10;

    protected override void OnFirstFrame() => ActivateRandomChild();

    private void ActivateRandomChild()
    {
        IReadOnlyList<SceneObject> images = SceneObject.Children;
        int shown = LookRandom.Range(0, images.Count);
        for (int i = 0; i < images.Count; i++)
            images[i].IsActive = i == shown;
        CallAfter(IntervalInS, ActivateRandomChild, TimeBase.Real);
    }
}
