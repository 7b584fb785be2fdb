namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Launches missiles steeply.</summary>
public sealed class MissileLauncherBarrelWrapper() : StaticBarrelWrapper(desiredAngleInDegrees: 80);
