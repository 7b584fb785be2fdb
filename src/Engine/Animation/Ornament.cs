namespace Ironwake.Engine.Animation;

/// <summary>An endless movement that only eyes see, like a turning radar. What the game depends on needs an <see cref="Animator"/>.</summary>
/// <param name="roundInS">After so much game time it repeats itself.</param>
/// <param name="pose">Writes the values for a normalised time, from 0 to 1.</param>
public sealed class Ornament(float roundInS, Action<float> pose) : SceneComponent
{
    /// <summary>Where in its round it stands, from 0 to 1.</summary>
    public float NormalisedTime { get; set; }

    protected internal override void OnShow()
    {
        NormalisedTime = (NormalisedTime + GameHost.Current.Clock.DeltaTime / roundInS) % 1;
        pose(NormalisedTime);
    }
}
