namespace Ironwake.Utils;

/// <summary>
/// What is drawn, and tapped, before what. The backdrop takes the layers below -50 and, with the water that hides the
/// lower part of all ships, those from 100 to 149.
/// </summary>
public static class SortingLayers
{
    public const int HULLS = 0;

    public const int BUILDINGS = 10;

    public const int UNITS = 20;

    public const int DRONES = 30;

    public const int PROJECTILES = 40;

    public const int EFFECTS = 50;

    /// <summary>Health bars and slots. They lie under the fog, where they can't give the enemy's buildings away.</summary>
    public const int SIGNS = 55;

    public const int FOG = 60;

    /// <summary>Signs in the world that nothing may hide.</summary>
    public const int MARKERS = 150;
}
