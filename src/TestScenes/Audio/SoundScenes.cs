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
                stage.Show(x: 20, y: 14);
                return new UnitReadySoundTestGod
                {
                    BuildSpeedMultiplier = 3, Factory = stage.Place<Factory>(Buildings.AirFactory, x: -10), UnitPrefab = Units.Fighter,
                };
            })
            .Within(60, "an aircraft is ready", god => god.Factory.FindFinishedUnits().Count > 0),
    ];
}
