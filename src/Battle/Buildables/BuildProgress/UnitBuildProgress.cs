using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>Lets a build button show progress only while its own unit is built.</summary>
/// <param name="unitName">The key name of the button's unit.</param>
public sealed class UnitBuildProgress(string unitName, BuildProgressFeedback buildProgressFeedback)
{
    public void ShowBuildProgressIfNecessary(IUnit? unit, IFactory factory)
    {
        if (unit?.KeyName == unitName)
            buildProgressFeedback.ShowBuildProgress(unit, factory);
        else
            buildProgressFeedback.HideBuildProgress();
    }
}
