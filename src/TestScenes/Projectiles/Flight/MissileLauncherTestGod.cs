using Ironwake.Scenes.Test.Turrets;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>A whole launcher, whose missiles choose among an enemy of every kind.</summary>
internal sealed class MissileLauncherTestGod : SmartMissileTestGod
{
    public required IBuilding MissileLauncher { get; init; }

    protected override Task InitialiseMissileAsync(Helper helper, ICruiser redCruiser)
    {
        Begin(MissileLauncher, Left);
        return Task.CompletedTask;
    }
}
