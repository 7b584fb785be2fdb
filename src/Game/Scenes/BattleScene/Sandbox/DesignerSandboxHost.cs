using Ironwake.Engine;

namespace Ironwake.Scenes.BattleScene.Sandbox;

/// <summary>Keeps the sandbox active for as long as its scene lasts.</summary>
public sealed class DesignerSandboxHost : SceneComponent
{
    protected override void OnCreated() => DesignerSandbox.ApplySetup();

    protected override void OnGone() => DesignerSandbox.End();
}
