using Ironwake.Buildables.Buildings.Shields;

namespace Ironwake.Scenes.Test.Shields;

/// <summary>A shield to click on, and to look at in all its states.</summary>
internal sealed class ShieldClickTestGod : TestGodBase
{
    public required ShieldGenerator Generator { get; init; }

    public int NumOfClicks { get; private set; }

    public void Weaken() => Generator.Shield.TakeDamage(Generator.Shield.MaxHealth / 4, Left.EnemyCruiser);

    protected override void Setup(Helper helper) => Begin(Generator, Left).Clicked += (_, _) => NumOfClicks++;
}
