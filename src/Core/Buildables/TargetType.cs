namespace Ironwake.Buildables;

/// <summary>What a target is, for filtering and ranking targets.</summary>
public enum TargetType
{
    Aircraft = 0,
    Ships = 1,
    Cruiser = 2,
    Buildings = 3,
    Rocket = 4,
    Satellite = 5,
    PaddleMine = 6,
    PlayedTime = 7,
}
