using Ironwake.Engine.Sound;
using Ironwake.Scenes.Test.Factories;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>A factory's units are announced as they are completed.</summary>
internal sealed class UnitReadySoundTestGod : SingleFactoryTestGod
{
    public required SoundSource Announcer { get; init; }

    protected override void Setup(Helper helper)
    {
        PrioritisedSoundPlayer announcer = new(new SingleSoundPlayer(new AudioSourceIW(Announcer)));
        Begin(Factory, new BuildableInitialisationArgs(helper, announcer: announcer)).ProduceWhenComplete(UnitPrefab);
    }
}
