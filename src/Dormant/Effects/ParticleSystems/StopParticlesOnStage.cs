using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Interface;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>Lets a button end all particles of the scene's stage, to look at what stays.</summary>
public sealed class StopParticlesOnStage : SceneComponent
{
    private const string Stage = "Stage";

    public required Button Button { get; init; }

    protected override void OnFirstFrame() => Button.Clicked += StopParticles;

    private void StopParticles()
    {
        if (SceneObject.Scene?.FindObject(Stage) is not { } stage)
            return;
        foreach (ParticleSystem system in stage.GetComponentsInChildren<ParticleSystem>())
            system.Stop();
    }
}
