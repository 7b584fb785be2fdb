using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>Gives a health bar, beams, and a unit's windows and lamps, the colour of the side that it fights for in this life.</summary>
internal sealed class SideMarkings(ITarget owner, FillImage healthBar) : SceneComponent
{
    /// <summary>The tag of the lights that take a side's colour.</summary>
    public const string LightTag = "SideLight";

    private static readonly Gradient OwnBeam = new(SideLooks.Own, SideLooks.Own);
    private static readonly Gradient EnemyBeam = new(SideLooks.Enemy, SideLooks.Enemy);

    private LineRenderer[]? _beams;
    private (SpriteRenderer Light, float Strength)[]? _lights;
    private bool? _isOwn;

    protected override void OnShow()
    {
        bool isOwn = SideLooks.IsOwn(owner.Faction);
        if (isOwn == _isOwn)
            return;

        _isOwn = isOwn;
        Colour colour = isOwn ? SideLooks.Own : SideLooks.Enemy;
        healthBar.Tint = colour;
        Gradient beam = isOwn ? OwnBeam : EnemyBeam;
        foreach (LineRenderer line in _beams ??= FindBeams())
            line.Colours = beam;
        foreach ((SpriteRenderer light, float strength) in _lights ??= FindLights())
            light.Tint = Colour.Lerp(Colour.Black, colour, strength).WithAlpha(light.Tint.A);
    }

    /// <summary>The body of each beam. Its haze and its ends keep the weapon's colour.</summary>
    private LineRenderer[] FindBeams() =>
        [.. SceneObject.GetComponentsInChildren<LineRenderer>(includeInactive: true).Where(line => line.Blend == BlendMode.Normal)];

    private (SpriteRenderer, float)[] FindLights() =>
    [
        .. SceneObject.GetComponentsInChildren<SpriteRenderer>(includeInactive: true)
            .Where(light => light.SceneObject.Tag == LightTag)
            .Select(light => (light, MathF.Max(light.Tint.R, MathF.Max(light.Tint.G, light.Tint.B)))),
    ];
}
