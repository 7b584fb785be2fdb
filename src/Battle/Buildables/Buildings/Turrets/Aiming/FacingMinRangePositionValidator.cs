using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Refuses places that are behind a barrel or too near to it. A dummy accepts any place.</summary>
public sealed class FacingMinRangePositionValidator(float minRangeInM, bool isDummy)
{
    public bool IsValid(Vector2 targetPosition, Vector2 sourcePosition, bool isSourceMirrored) =>
        isDummy
        || Vector2.Distance(targetPosition, sourcePosition) >= minRangeInM
        && Helper.IsFacingTarget(targetPosition, sourcePosition, isSourceMirrored);
}
