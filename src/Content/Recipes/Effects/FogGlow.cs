using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>The light of a hit behind a bank of fog. Elsewhere nothing is seen of it.</summary>
internal sealed class FogGlow(float widthInM) : Renderer
{
    private const float TimeInS = 0.7f;
    private const float Strength = 0.85f;

    private List<FogOfWar>? _fogs;
    private float _startInS = float.NegativeInfinity;
    private bool _isHidden;

    /// <summary>Whether it shines whenever its object is shown. Otherwise somebody has to call <see cref="Shine"/>.</summary>
    public bool ShinesByItself { get; init; }

    public override Rect Bounds => Rect.FromCentre(Transform.Position2D, new Vector2(widthInM) * Transform.Scale);

    /// <summary>Shines from here and fades, unless it is called again.</summary>
    public void Shine()
    {
        _startInS = GameHost.Current.Clock.Time;
        // The pools are filled before there are cruisers.
        if (_fogs is not { Count: > 0 })
            _fogs = SceneObject.Scene?.FindAll<FogOfWar>(includeInactive: true);
        _isHidden = IsInFog();
    }

    protected override void OnEnabled()
    {
        if (ShinesByItself)
            Shine();
    }

    protected override void Draw(DrawList list)
    {
        float share = (GameHost.Current.Clock.Time - _startInS) / TimeInS;
        if (!_isHidden || share is < 0 or >= 1)
            return;

        float strength = Strength * (1 - share) * (1 - share);
        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);

        // Added to pale fog, orange light would be white.
        list.AddQuad(glow, Bounds, Matrix3x2.Identity, EffectColours.Orange.WithAlpha(strength));
        list.AddQuad(
            glow, Rect.FromCentre(Bounds.Centre, Bounds.Size / 3), Matrix3x2.Identity, EffectColours.Yellow.WithAlpha(strength), BlendMode.Additive);
    }

    private bool IsInFog()
    {
        foreach (FogOfWar fog in _fogs ?? [])
        {
            if (fog.Exists() && fog.Hides(Transform.Position2D))
                return true;
        }

        return false;
    }
}
