namespace Ironwake.Buildables.BuildProgress;

/// <summary>Builds at one of three speeds, until it is told another.</summary>
public sealed class CompositeCalculator(
    IBuildProgressCalculator slowCalculator, IBuildProgressCalculator normalCalculator, IBuildProgressCalculator fastCalculator)
    : IBuildProgressCalculator
{
    private IBuildProgressCalculator? _chosenCalculator;

    /// <summary>Normal at first.</summary>
    public BuildSpeed BuildSpeed
    {
        set => _chosenCalculator = value switch
        {
            BuildSpeed.InfinitelySlow => slowCalculator,
            BuildSpeed.Normal => normalCalculator,
            BuildSpeed.VeryFast => fastCalculator,
            _ => throw new ArgumentOutOfRangeException(nameof(value), value, null),
        };
    }

    public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
        (_chosenCalculator ?? normalCalculator).CalculateBuildProgressInDroneS(buildableUnderConstruction, deltaTime);
}
