namespace Ironwake.Content.Recipes.Effects;

/// <summary>The looks from which rows put effects together. <see cref="EffectLooks"/> says how they look.</summary>
public enum EffectLook
{
    Flash,
    Star,
    Fire,
    Sparks,
    Streaks,
    Embers,
    Shockwave,
    BlastSmoke,
    Puff,
    Debris,
    Plasma,
    MushroomStem,
    MushroomCap,
    MushroomFire,
    BaseSurge,
    Billows,
    Blaze,
    BlazeSmoke,
    Foam,
    Spray,
    MuzzleFlash,
    MuzzleStar,
    MuzzleSmoke,
    BeamGlow,
    BeamSparks,
}
