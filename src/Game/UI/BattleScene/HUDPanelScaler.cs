using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.BattleScene;

/// <summary>Shrinks a panel on screens that are narrower than the one that it was laid out for.</summary>
public sealed class HUDPanelScaler : Element
{
    /// <summary>From this width to height on, the panel has its full size.</summary>
    public float AspectRatioBreakpoint { get; init; } = 2.1f;

    /// <summary>Over so much of the ratio below that, the shrinking fades in.</summary>
    public float ScaleChangeAmount { get; init; } = 0.2f;

    protected override void OnEnabled()
    {
        GameHost.Current.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => GameHost.Current.Screen.Resized -= Fit;

    private void Fit()
    {
        // A narrower canvas is higher instead, so there is as much room on it as on the design.
        float aspect = Math.Max(GameHost.Current.Screen.Aspect, GameScreen.DesignSize.X / GameScreen.DesignSize.Y);
        float share = Math.Clamp((AspectRatioBreakpoint - aspect) / ScaleChangeAmount, 0, 1);
        Transform.LocalScale = new Vector3(new Vector2(float.Lerp(1, aspect / AspectRatioBreakpoint, share)), 0);
    }
}
