namespace Ironwake.Scenes.Test.Basics;

/// <summary>A real cruiser and a test target that a button and a timer wear down: the scene to copy from.</summary>
internal sealed class SinkingTargetTestGod : TestGodBase
{
    private const float DamagePerBlow = 100;

    public required Cruiser Cruiser { get; init; }

    public required TestTarget Target { get; init; }

    public void HitCruiser() => Cruiser.TakeDamage(DamagePerBlow, Target);

    protected override void Setup(Helper helper)
    {
        helper.SetupCruiser(Cruiser);
        Every(1, () => Target.TakeDamage(DamagePerBlow, Cruiser));
    }
}
