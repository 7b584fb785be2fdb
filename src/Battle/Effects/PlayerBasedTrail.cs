using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects;

/// <summary>Gives a trail the colour of the side that its carrier fights for.</summary>
public sealed class PlayerBasedTrail : SceneComponent
{
    private const float HeadOpacity = 0.196f;

    private ITarget? _target;
    private TrailRenderer _trail = null!;

    public Gradient PlayerColors { get; init; } = Fading(new Colour(0.129f, 0.396f, 0.761f));

    public Gradient EnemyColors { get; init; } = Fading(new Colour(0.761f, 0.231f, 0.129f));

    /// <summary>Which side gets <see cref="PlayerColors"/>. As a rule the left one, so that every device shows the same.</summary>
    public Predicate<Faction> IsPlayers { get; init; } = side => side == Faction.Blues;

    protected override void OnFirstFrame()
    {
        _target = SceneObject.GetComponentInParents<ITarget>();
        _trail = SceneObject.GetRequiredComponent<TrailRenderer>();
    }

    // The carrier may change sides: in a kamikaze dive, or by being built anew.
    protected override void OnShow() => _trail.Colours = _target is not null && IsPlayers(_target.Faction) ? PlayerColors : EnemyColors;

    private static Gradient Fading(Colour colour) => new(colour.WithAlpha(HeadOpacity), colour.WithAlpha(0));
}
