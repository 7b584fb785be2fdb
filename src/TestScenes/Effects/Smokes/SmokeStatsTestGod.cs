using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Effects.Smokes;

/// <summary>The smoke of a ship, an aircraft and a building side by side, at the strength of the last button.</summary>
internal sealed class SmokeStatsTestGod : SceneComponent
{
    public required List<Smoke> Smokes { get; init; }

    public void WeakSmoke() => Change(SmokeStrength.Weak);

    public void NormalSmoke() => Change(SmokeStrength.Normal);

    public void StrongSmoke() => Change(SmokeStrength.Strong);

    protected override void OnCreated()
    {
        Smokes.ForEach(smoke => smoke.Initialise());
        NormalSmoke();
    }

    private void Change(SmokeStrength strength) => Smokes.ForEach(smoke => smoke.SmokeStrength = strength);
}
