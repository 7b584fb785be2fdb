namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Launches rockets at a slant.</summary>
public sealed class RocketLauncherBarrelWrapper() : StaticBarrelWrapper(desiredAngleInDegrees: 60);
