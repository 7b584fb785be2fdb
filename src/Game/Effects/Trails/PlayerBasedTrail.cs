using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects.Trails;

/// <summary>Gives a trail the colour of the side that its carrier fights for.</summary>
public sealed class PlayerBasedTrail : SceneComponent
{
    private const float HeadOpacity = 0.196f;

    public Gradient PlayerColors { get; init; } = Fading(new Colour(0.129f, 0.396f, 0.761f));

    public Gradient EnemyColors { get; init; } = Fading(new Colour(0.761f, 0.231f, 0.129f));

    protected override void OnFirstFrame()
    {
        ITarget? target = SceneObject.GetComponentInParents<ITarget>();
        TrailRenderer trail = SceneObject.GetRequiredComponent<TrailRenderer>();
        trail.Colours = target?.Faction == Faction.Blues ? PlayerColors : EnemyColors;
    }

    private static Gradient Fading(Colour colour) => new(colour.WithAlpha(HeadOpacity), colour.WithAlpha(0));
}
