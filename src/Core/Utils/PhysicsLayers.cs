using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Utils;

/// <summary>The layers that shapes lie on, and which of them make contacts.</summary>
public static class PhysicsLayers
{
    /// <summary>Where a scene object lies unless something else is said.</summary>
    public const int DEFAULT = 0;

    /// <summary>The areas in which weapons look for targets.</summary>
    public const int TARGET_DETECTORS = 1;

    /// <summary>Everything that was shot, dropped or launched, but for what can be shot down of it.</summary>
    public const int PROJECTILES = 2;

    /// <summary>What only the pointer touches, such as free building places.</summary>
    public const int SIGNS = 3;

    /// <summary>Hit like everything else, but a tap goes through them.</summary>
    public const int SHIELDS = 4;

    /// <summary>The water's surface, the bed and the ends of the battle.</summary>
    public const int SEA = 5;

    private const int NumOfLayers = 32;

    /// <summary>What a tap can mean. Weapons reach far around their turrets, so their areas don't count.</summary>
    public static readonly LayerMask UnderPointer =
        ~(LayerMask.Of(TARGET_DETECTORS) | LayerMask.Of(PROJECTILES) | LayerMask.Of(SHIELDS));

    /// <summary>Where blasts and beams look for what they hit.</summary>
    public static readonly LayerMask Targets =
        ~(LayerMask.Of(TARGET_DETECTORS) | LayerMask.Of(PROJECTILES) | LayerMask.Of(SIGNS) | LayerMask.Of(SEA));

    /// <summary>Says which layers may meet. The program calls it once, before there are shapes.</summary>
    public static void SetUp(PhysicsWorld physics)
    {
        physics.KeepApart(TARGET_DETECTORS, TARGET_DETECTORS);
        physics.KeepApart(PROJECTILES, TARGET_DETECTORS);
        physics.KeepApart(PROJECTILES, PROJECTILES);
        physics.KeepApart(SEA, TARGET_DETECTORS);
        physics.KeepApart(SEA, SEA);
        for (int layer = 0; layer < NumOfLayers; layer++)
            physics.KeepApart(SIGNS, layer);
    }
}
