using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;

namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>The rows of a unit. The display catalogue doesn't know its speed.</summary>
public sealed class UnitStatsController : BuildableStatsController<IUnit>
{
    public required StarsStatValue Speed { get; init; }

    protected override BuildableFigures GetFigures(IUnit item) => base.GetFigures(item).AsUnit();

    protected override void ShowFromCatalog(BuildableFigures figures)
    {
        base.ShowFromCatalog(figures);
        Speed.SceneObject.IsActive = false;
    }

    protected override void InternalShowStats(IUnit item, IUnit other)
    {
        base.InternalShowStats(item, other);
        ShowSpeed(item.MaxVelocityInMPerS, other);
    }

    protected override void InternalShowStatsOfVariantStats(IUnit item, StatVariant statVariant, bool isUnitVariant, IUnit other)
    {
        base.InternalShowStatsOfVariantStats(item, statVariant, isUnitVariant, other);
        ShowSpeed(item.MaxVelocityInMPerS + statVariant.MaxVelocity, other);
    }

    private void ShowSpeed(float speedInMPerS, IUnit other)
    {
        Speed.SceneObject.IsActive = true;
        Speed.ShowRating(speedInMPerS, other.MaxVelocityInMPerS, ValueType.MovementSpeed);
    }
}
