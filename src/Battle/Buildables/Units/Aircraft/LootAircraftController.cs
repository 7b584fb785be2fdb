using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Gauntlet;
using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Carries crates across the Gauntlet's sky and leaves to the left. Shot down, it drops them.</summary>
public sealed class LootAircraftController(AircraftSettings settings) : AircraftController(settings), IGauntletTreasureCarrier
{
    /// <summary>Children whose names begin like this count as crates, where none are listed.</summary>
    public const string CrateSpritePrefix = "CrateSprite";

    private const float OffscreenLeftX = -80;

    public IReadOnlyList<SceneObject> CarriedCrates { get; init; } = [];

    public int CarriedCrateCount => CarriedCrates.Count(crate => crate.Exists());

    protected override bool UsesCruiseWobble => true;

    protected override IList<PatrolPoint> GetPatrolPoints() =>
    [
        new PatrolPoint(new Vector2(Position.X, CruisingAltitudeInM), removeOnceReached: true),
        new PatrolPoint(new Vector2(OffscreenLeftX, CruisingAltitudeInM), actionOnReached: RemoveFromScene),
    ];

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        ShowCarriedCrates(true);
    }

    protected override void OnDestroyed()
    {
        IReadOnlyList<Vector2> positions = GetCrateWorldPositions();
        ShowCarriedCrates(false);
        GauntletTreasureDrop.SpawnCrates(positions);
        base.OnDestroyed();
    }

    private List<Vector2> GetCrateWorldPositions()
    {
        IEnumerable<SceneObject> crates = CarriedCrateCount > 0
            ? CarriedCrates.Where(crate => crate.Exists())
            : SceneObject.GetComponentsInChildren<SpriteRenderer>(includeInactive: true)
                .Select(renderer => renderer.SceneObject)
                .Where(child => child.Name.StartsWith(CrateSpritePrefix, StringComparison.Ordinal));
        return [.. crates.Select(crate => crate.Transform.Position2D).DefaultIfEmpty(Position)];
    }

    private void ShowCarriedCrates(bool areShown)
    {
        foreach (SceneObject crate in CarriedCrates.Where(crate => crate.Exists()))
            crate.IsActive = areShown;
    }
}
