using System.Numerics;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;

namespace Ironwake.Effects;

/// <summary>The sparks where a beam hits. They go on while it keeps hitting.</summary>
public sealed class LaserImpact : SceneComponent
{
    private const float HIDE_IMPACT_DEBOUNCE_TIME_IN_S = 0.25f;

    private IParticleSystemGroup _effects = null!;
    private float _hideAt = float.PositiveInfinity;

    /// <summary>Raised for as long as a beam hits, from where it does.</summary>
    public event Action? Shown;

    public void Initialise()
    {
        _effects = SceneObject.GetRequiredComponent<IParticleSystemGroupInitialiser>().CreateParticleSystemGroup();
        _effects.Stop();
    }

    public void Show(Vector2 position)
    {
        Transform.Position2D = position;
        _effects.Play();
        _hideAt = GameHost.Current.Clock.Time + HIDE_IMPACT_DEBOUNCE_TIME_IN_S;
        Shown?.Invoke();
    }

    public void Hide()
    {
        _hideAt = float.PositiveInfinity;
        _effects.Stop();
    }

    protected override void OnFrame()
    {
        if (GameHost.Current.Clock.Time >= _hideAt)
            Hide();
    }
}
