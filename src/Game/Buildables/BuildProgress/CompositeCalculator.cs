namespace Ironwake.Buildables.BuildProgress;

/// <summary>Builds at one of three speeds, until it is told another.</summary>
public sealed class CompositeCalculator(
    IBuildProgressCalculator slowCalculator, IBuildProgressCalculator normalCalculator, IBuildProgressCalculator fastCalculator)
    : IBuildProgressCalculator
{
    public BuildSpeed BuildSpeed { private get; set; } = BuildSpeed.Normal;

    private IBuildProgressCalculator CurrentCalculator => BuildSpeed switch
    {
        BuildSpeed.InfinitelySlow => slowCalculator,
        BuildSpeed.Normal => normalCalculator,
        BuildSpeed.VeryFast => fastCalculator,
        _ => throw new InvalidOperationException($"There is no build speed {BuildSpeed}."),
    };

    public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
        CurrentCalculator.CalculateBuildProgressInDroneS(buildableUnderConstruction, deltaTime);
}
