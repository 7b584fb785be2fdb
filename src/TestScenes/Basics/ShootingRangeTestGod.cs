namespace Ironwake.Scenes.Test.Basics;

/// <summary>A turret between an enemy and a friend. The scene to copy from.</summary>
internal sealed class ShootingRangeTestGod : TestGodBase
{
    public required IBuilding Turret { get; init; }

    public required TestTarget Enemy { get; init; }

    public required TestTarget Friend { get; init; }

    public void DestroyTurret() => Turret.Destroy();

    protected override void Setup(Helper helper) => Begin(Turret, Left);
}
