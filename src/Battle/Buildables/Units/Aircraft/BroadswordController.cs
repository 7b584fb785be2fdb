namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>A flying fortress with several weapons, which takes the way of a steam copter.</summary>
public sealed class BroadswordController(AircraftSettings settings) : SteamCopterController(settings);
