/*
 * Loads the sandbox scene, waits until it suggests an enemy and then clicks the spawn button,
 * which leaves a pair on show.
 */
using Ironwake.Scenes.BattleScene.Sandbox;
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The designer's sandbox, with its first pair spawned.</summary>
internal sealed class SandboxScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("DesignerSandbox", async stage =>
        {
            await stage.LoadAsync(DesignerSandbox.SceneName);
            // The click below must wait for this, since the index is NoChoice until there is a
            // suggestion.
            await stage.UntilAsync(() => DesignerSandbox.PreferredEnemyIndex != DesignerSandbox.NoChoice, "an enemy is suggested");
            await stage.ClickAsync("SpawnButton");
        }),
    ];
}
