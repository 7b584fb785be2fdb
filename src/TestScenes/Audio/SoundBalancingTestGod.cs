using Ironwake.Engine.Sound;
using Ironwake.Scenes.Test.Utilities.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>Music, wind and every sound of the game on one board, to hear them against each other.</summary>
internal sealed class SoundBalancingTestGod : NavigationTestGod
{
    /// <summary>Plays the groups that have no place in the world.</summary>
    public required SoundSource SharedSource { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Find<MusicController>().Initialise();
        Find<WindButtonsPanelController>().Initialise(Camera, CameraCalculatorSettings);

        SingleSoundPlayer player = new(new AudioSourceIW(SharedSource));
        foreach (SoundGroupController group in All<SoundGroupController>())
            group.Initialise(player);
    }
}
