namespace Ironwake.Scenes.Test.Window;

/// <summary>What only a real window can show. The checks in .ci/window work it from outside.</summary>
internal sealed class WindowScenes() : SceneFamily("Window")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Input", stage =>
        {
            stage.ShowsPanel = false;
            return InputEcho.AddTo(stage.Scene);
        }),
    ];
}
