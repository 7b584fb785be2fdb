namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>Launches straight upwards.</summary>
public sealed class VLSBarrelWrapper() : StaticBarrelWrapper(desiredAngleInDegrees: 90);
