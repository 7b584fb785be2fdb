using Ironwake.Cruisers;

namespace Ironwake.Buildables.Buildings;

/// <summary>Hides its cruiser. The cruiser's <see cref="FogOfWarManager"/> does the work.</summary>
public sealed class StealthGenerator(BuildingSettings settings) : Building(settings), IFogMaker;
