using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A speech bubble in which a heckle is tried out.</summary>
public sealed class HeckleBubble(SceneObject bubble, Label text)
{
    private const float PopInTimeInS = 0.2f;

    private Tween? _popIn;

    public void PopIn(string line)
    {
        text.Text = line;
        _popIn?.Cancel();
        bubble.Transform.LocalScale = Vector3.UnitZ;
        _popIn = Tween.Scale(bubble, Vector2.One, PopInTimeInS).InRealTime();
    }
}
