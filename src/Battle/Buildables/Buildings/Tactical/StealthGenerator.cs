using Ironwake.Cruisers.Fog;

namespace Ironwake.Buildables.Buildings.Tactical;

/// <summary>Hides its cruiser. The cruiser's <see cref="FogOfWarManager"/> does the work.</summary>
public sealed class StealthGenerator(BuildingSettings settings) : Building(settings), IFogMaker;
