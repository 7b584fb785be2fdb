using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.UI.Sound;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>The vendor's moment of joy before he hands something over.</summary>
public sealed class GauntletSneakyVendorCue(Animator vendor)
{
    private const float DefaultCueSeconds = 1.6f;
    private const float ShortestCueSeconds = 0.2f;

    public float CueSeconds { get; init => field = Math.Max(ShortestCueSeconds, value); } = DefaultCueSeconds;

    public void PlayNow()
    {
        vendor.IsUnscaled = true;
        vendor.SetTrigger(VendorTriggers.Buy);
        vendor.GetComponent<PlayParticleOnAnimation>()?.PlayParticle();
        InterfaceSounds.Of(vendor).PlaySoundAsync(SoundKeys.UI.Purchase).Forget("The till's sound");
    }

    public IEnumerator<Wait> PlayThenRoutine()
    {
        PlayNow();
        yield return Wait.RealSeconds(CueSeconds);
    }
}
