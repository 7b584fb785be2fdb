using Ironwake.Engine;

namespace Ironwake.Cruisers.Fog;

/// <summary>The fog around a cruiser, in the two looks that a hull brings.</summary>
public sealed class FogOfWar(SceneObject weakFog, SceneObject strongFog) : SceneBehaviourWrapper
{
    /// <summary>Chooses the look and hides the fog.</summary>
    public void Initialise(FogStrength fogStrength)
    {
        IsVisible = false;
        weakFog.IsActive = fogStrength == FogStrength.Weak;
        strongFog.IsActive = fogStrength == FogStrength.Strong;
    }
}
