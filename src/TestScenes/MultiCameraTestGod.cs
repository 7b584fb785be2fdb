using Ironwake.Engine.Drawing;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Scenes.Test;

/// <summary>Sets up scenarios from left to right, and shows all of them or one at a time.</summary>
internal abstract class MultiCameraTestGod<TScenario> : TestGodBase where TScenario : CameraScenario
{
    private readonly CameraSwitcher _switcher = new();
    private ICircularList<Camera> _cameras = null!;

    /// <summary>In the order in which they were set up.</summary>
    public IReadOnlyList<TScenario> Scenarios { get; private set; } = [];

    public void ToggleCamera() => _switcher.ActiveCamera = _cameras.Next();

    protected override void Setup(Helper helper)
    {
        List<Camera> cameras = [MainCamera];
        Scenarios = [.. All<TScenario>().OrderBy(OrderBy)];
        foreach (TScenario scenario in Scenarios)
        {
            InitialiseScenario(scenario);
            cameras.Add(scenario.Camera);
            scenario.Camera.IsEnabled = false;
        }

        _cameras = new CircularList<Camera>(cameras);
        ToggleCamera();
    }

    protected abstract void InitialiseScenario(TScenario scenario);

    protected virtual float OrderBy(TScenario scenario) => scenario.Transform.Position2D.X;
}
