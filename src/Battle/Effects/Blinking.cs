using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects;

/// <summary>Lets the sprite on its object come and go.</summary>
public sealed class Blinking : SceneComponent
{
    private SpriteRenderer _sprite = null!;
    private float _time;

    /// <summary>How long the sprite takes to come, and as long to go, in seconds.</summary>
    public float BlinkTiming { get; init; } = 1;

    /// <summary>Whether it fades; if not, it is simply on and off.</summary>
    public bool Fade { get; init; } = true;

    protected override void OnFirstFrame() => _sprite = SceneObject.GetRequiredComponent<SpriteRenderer>();

    protected override void OnShow()
    {
        float phase = _time / BlinkTiming % 2;
        float opacity = Fade ? 1 - MathF.Abs(phase - 1) : phase < 1 ? 1 : 0;
        _sprite.Tint = _sprite.Tint.WithAlpha(opacity);
        _time += GameHost.Current.Clock.DeltaTime;
    }
}
