namespace Ironwake.Cruisers;

/// <summary>The template component of a hull, which becomes the cruiser of a battle.</summary>
public class Cruiser : Prefab;
