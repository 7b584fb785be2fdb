using Ironwake.Engine;

namespace Ironwake.Tests;

/// <summary>Runs an action in each physics step.</summary>
internal sealed class Stepper(Action action) : SceneComponent
{
    protected override void OnStep() => action();
}
