using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Content.Layouts.Battle;
using Ironwake.Engine.Sound;
using Ironwake.Scenes.Test.Utilities.Sound;

namespace Ironwake.Scenes.Test.Audio;

internal sealed class SoundScenes() : SceneFamily("Sounds")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("LayeredMusic", stage => new LayeredMusicTestGod { Music = BattleLayout.AddMusic(stage.Root) })
            .Within(1, "the calm layer alone is heard", god =>
                god.Music is { PrimaryAudioSource: { IsPlaying: true, Volume: > 0 }, SecondaryAudioSource: { IsPlaying: true, Volume: 0 } })
            .Then(god => god.StartDanger())
            .Within(3, "the danger has faded in", god => god.Music.SecondaryAudioSource.Volume == god.Music.PrimaryAudioSource.Volume)
            .Then(god => god.StopDanger())
            .Within(3, "the danger has faded out", god => god.Music.SecondaryAudioSource.Volume == 0),

        Scene("ReleaseAudioClip", _ => new ReleaseAudioClipTestGod())
            .Then(god => god.ReleaseClip())
            .Then(god => god.LoadClip())
            .Within(1, "the clip is there", god => god.Handle!.Result is not null)
            .Then(god => god.ReleaseClip())
            .After(0, "the clip is let go", god => god.Handle!.Result is null),

        Scene("Balancing", stage =>
            {
                SoundBoard.AddTo(stage, stage.AddBox("Box", x: -38, y: -1));
                return new SoundBalancingTestGod { SharedSource = stage.Root.AddChild("SingleSoundPlayer").AddComponent<SoundSource>() };
            })
            .After(1, "the fourth track waits", god => god.Find<MusicController>().Title.Text == "Song: juggernaut  (3/8)")
            .Then(god => god.Find<MusicController>().Next())
            .After(1, "the next one waits", god => god.Find<MusicController>().Title.Text == "Song: nothing  (4/8)")
            .Then(god => god.Find<WindButtonsPanelController>().StartWind())
            .Then(god => god.Find<SoundGroupController>().PlayAllToggle())
            .Within(1, "a sound is heard", god => god.SharedSource.IsPlaying)
            .Within(30, "the next one follows", god => god.Find<SoundGroupController>().NameText.Text.Contains("(2/"))
            .Then(god => god.Find<SoundGroupController>().InfinitePlayToggle())
            .Throughout(30, "the loop has taken over", god => god.Find<SoundGroupController>().NameText.Text.Contains("(2/")),

        Scene("Aircraft", stage =>
            {
                stage.Place(Units.TestAircraft, x: -10, y: 5);
                return new SoundsTestGod { BuildSpeedMultiplier = 2, PatrolPoints = stage.Route((-15, 6), (15, 6)) };
            })
            .Within(60, "it flies", god => god.Find<IUnit>().Position.X > 0),

        Scene("UnitReady", stage =>
            {
                stage.Show(x: 30, y: 8);
                return new UnitReadySoundTestGod
                {
                    BuildSpeedMultiplier = 40,
                    Factory = stage.Place<Factory>(Buildings.NavalFactory, x: -10),

                    // The only unit that has an announcement.
                    UnitPrefab = Units.Mannowar,
                    Announcer = stage.Root.AddChild("Announcer").AddComponent<SoundSource>(),
                };
            })
            .Within(5, "the factory's own announcement ends", god => god.Factory.UnitUnderConstruction is not null && !god.Announcer.IsPlaying)
            .Within(30, "a ship is ready", god => god.Factory.FindFinishedUnits().Count > 0)
            .Within(0.5f, "it is announced", god => god.Announcer.IsPlaying),
    ];
}
