using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Cruisers;

/// <summary>The fog around a cruiser, in the two looks that a hull brings. It takes a moment to gather and to lift.</summary>
public sealed class FogOfWar(SceneObject weakFog, SceneObject strongFog) : SceneBehaviourWrapper
{
    private const float FadeTimeInS = 1.5f;

    private List<ParticleSystem> _banks = [];
    private bool _isVisible;
    private float _thickness;

    /// <summary>The areas that it covers, in its own frame.</summary>
    public IReadOnlyList<Rect> Areas { get; init; } = [];

    /// <summary>Changes at once; the look follows.</summary>
    public override bool IsVisible
    {
        get => _isVisible;
        set
        {
            _isVisible = value;
            if (value)
                SceneObject.IsActive = true;
        }
    }

    /// <summary>The colour of the brightest puffs, which the sky gives them.</summary>
    public Colour Light { get; set; } = Colour.FromHex("#a3a9c0");

    /// <summary>How well it hides its cruiser now, from 0 to 1.</summary>
    public float Cover => strongFog.IsActive ? _thickness : 0;

    /// <summary>Whether a place of the world lies behind fog through which nothing is seen.</summary>
    public bool Hides(Vector2 place)
    {
        if (Cover == 0)
            return false;

        Vector2 local = Transform.InverseTransformPoint(place);
        return Areas.Any(area => area.Contains(local));
    }

    /// <summary>Chooses the look and hides the fog.</summary>
    public void Initialise(FogStrength fogStrength)
    {
        _isVisible = false;
        _thickness = 0;
        SceneObject.IsActive = false;
        weakFog.IsActive = fogStrength == FogStrength.Weak;
        strongFog.IsActive = fogStrength == FogStrength.Strong;
        _banks = (strongFog.IsActive ? strongFog : weakFog).GetComponentsInChildren<ParticleSystem>(includeInactive: true);
    }

    protected override void OnFrame()
    {
        float change = GameHost.Current.Clock.DeltaTime / FadeTimeInS;
        _thickness = Math.Clamp(_thickness + (_isVisible ? change : -change), 0, 1);

        // So many puffs lie over each other that they only begin to part when each is nearly gone.
        Colour tint = Light.WithAlpha(_thickness * _thickness);
        foreach (ParticleSystem bank in _banks)
            bank.Tint = tint;
        if (!_isVisible && _thickness == 0)
            SceneObject.IsActive = false;
    }
}

/// <summary>How much of a cruiser its fog hides from the player.</summary>
public enum FogStrength
{
    /// <summary>For the player's own cruiser, which stays in sight.</summary>
    Weak = 0,
    Strong = 1,
}
