namespace Ironwake.Content.Recipes.Effects;

/// <summary>What hides a part of an effect, and what it hides.</summary>
public enum EffectPlane
{
    /// <summary>Before the ships; the sea hides what falls into it.</summary>
    BeforeShips,

    /// <summary>The hulls stand out black against it.</summary>
    BehindHulls,

    /// <summary>Before the sea too, so that the surface doesn't cut it off.</summary>
    OverWater,
}
