namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>Artillery shells a factory under the battle's camera: its shells must be seen at every zoom.</summary>
internal sealed class ProjectileVisibilityTestGod : NavigationTestGod
{
    public required IBuilding Artillery { get; init; }

    public required IBuilding AirFactory { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Begin(Artillery, Left);
        Begin(AirFactory, Right);
    }
}
