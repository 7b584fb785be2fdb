using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Cruisers;

/// <summary>The fog around a cruiser, in the two looks that a hull brings. It takes a moment to gather and to lift.</summary>
public sealed class FogOfWar(SceneObject weakFog, SceneObject strongFog) : SceneBehaviourWrapper
{
    private const float FadeTimeInS = 1.5f;

    /// <summary>From this cover on, eyes make out nothing behind it.</summary>
    private const float OpaqueFrom = 0.9f;

    private bool _isVisible;
    private float _thickness;

    /// <summary>What it covers, in its own frame.</summary>
    public required Rect Room { get; init; }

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

    /// <summary>The colour of its brightest parts, which the sky gives them.</summary>
    public Colour Light { get; set; } = Colour.FromHex("#a3a9c0");

    /// <summary>The same, as faint as it is now.</summary>
    public Colour Tint => Light.WithAlpha(_thickness);

    /// <summary>How well it hides its cruiser now, from 0 to 1.</summary>
    public float Cover => strongFog.IsActive ? _thickness : 0;

    /// <summary>Whether a place of the world lies behind fog through which nothing is seen.</summary>
    public bool Hides(Vector2 place) => Cover >= OpaqueFrom && Room.Contains(Transform.InverseTransformPoint(place));

    /// <summary>Chooses the look and hides the fog.</summary>
    public void Initialise(FogStrength fogStrength)
    {
        _isVisible = false;
        _thickness = 0;
        SceneObject.IsActive = false;
        weakFog.IsActive = fogStrength == FogStrength.Weak;
        strongFog.IsActive = fogStrength == FogStrength.Strong;
    }

    protected override void OnFrame()
    {
        float change = GameHost.Current.Clock.DeltaTime / FadeTimeInS;
        _thickness = Math.Clamp(_thickness + (_isVisible ? change : -change), 0, 1);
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
