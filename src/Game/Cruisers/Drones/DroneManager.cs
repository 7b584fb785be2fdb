namespace Ironwake.Cruisers.Drones;

/// <summary>Shares a cruiser's drones out among all work.</summary>
public class DroneManager;
