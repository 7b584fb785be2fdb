/*
 * Measures build speeds through the calculators that the factory makes. The buildable has one
 * drone and a boost of 1, and the time step is one second, so the work returned is the speed
 * multiplier itself. Each use of Factory makes a new factory, but all of them share the settings
 * of the test.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class BuildSpeedTests
{
    private readonly SettingsManager _settings = new(new SettingsModel(), () => { });
    private readonly IBuildable _buildable = Substitute.For<IBuildable>();

    public BuildSpeedTests()
    {
        _buildable.BuildProgressBoostable.BoostMultiplier.Returns(1);
        _buildable.DroneConsumer!.NumOfDrones.Returns(1);
    }

    /// <summary>
    /// On Normal, ten more levels are worth 0.1: 1.3 at level 1 and 1.4 at level 11.
    /// </summary>
    [Theory]
    [InlineData(Difficulty.Normal, 1, false, 1.3f)]
    [InlineData(Difficulty.Normal, 11, false, 1.4f)]
    [InlineData(Difficulty.Hard, 5, true, 1.91f)]
    [InlineData(Difficulty.Harder, 40, false, 2.5f)]
    public void TheEnemyBuildsFasterWithEachLevel(Difficulty difficulty, int level, bool isSideQuest, float speed) =>
        Assert.Equal(speed, WorkInASecond(Factory.CreateIncrementalAICruiserCalculator(difficulty, level, isSideQuest)), 0.001f);

    [Fact]
    public void TurboIsFairToBothSides()
    {
        // Turbo is on before the calculators are made, and both sides must reach the same 10.
        _settings.TurboMode = true;
        Assert.Equal(10, WorkInASecond(Factory.CreatePlayerCruiserCalculator()));
        Assert.Equal(10, WorkInASecond(Factory.CreateAICruiserCalculator(Difficulty.Hard)));
    }

    [Fact]
    public void AHurriedCruiserBuildsAtItsOwnSpeedUntilItIsToldToHurry()
    {
        CompositeCalculator calculator = Factory.CreateCompositeCalculator(defaultBuildSpeedMultiplier: 3);
        Assert.Equal(3, WorkInASecond(calculator));

        // The calculator is the one already asked above, so the change must reach it while in use:
        // 3 becomes 500.
        calculator.BuildSpeed = BuildSpeed.VeryFast;
        Assert.Equal(500, WorkInASecond(calculator));
    }

    private BuildProgressCalculatorFactory Factory => new(new BuildSpeedCalculator(), _settings);

    private float WorkInASecond(IBuildProgressCalculator calculator) => calculator.CalculateBuildProgressInDroneS(_buildable, 1);
}
