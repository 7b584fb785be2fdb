using Ironwake.Engine;
using Ironwake.Engine.Sound;

namespace Ironwake.Content.Recipes;

/// <summary>Plays the sound source of its object whenever the object appears.</summary>
internal sealed class SoundWhenShown : SceneComponent
{
    protected override void OnEnabled() => SceneObject.GetRequiredComponent<SoundSource>().Play();
}
