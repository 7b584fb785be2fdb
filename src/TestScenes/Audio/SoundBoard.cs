using Ironwake.Content.Layouts.Battle;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.Scenes.Test.Utilities.Sound;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>Lays out a line of buttons for the music, for the wind and for each folder of sounds.</summary>
internal static class SoundBoard
{
    private const string SoundRoot = "Assets/Resources_moved/Sounds/";
    private const string MusicFolder = "Music";
    private const float Width = 1020;
    private const float TitleWidth = 110;
    private const float NameWidth = 300;
    private const float LocationWidth = 150;
    private const float WordsWidth = TitleWidth + NameWidth;

    /// <summary>The folders whose sounds are heard from a place in the world.</summary>
    private static readonly string[] Spatial = ["Deaths", "Explosions", "Firing", "Impacts"];

    public static void AddTo(Stage stage, SceneObject location)
    {
        Image board = stage.AddBoard(Width);
        AddMusic(board.AddLine(MusicFolder));
        AddWind(board.AddLine("Wind"));

        AssetCatalogue assets = GameHost.Current.Assets;
        IEnumerable<IGrouping<string, string>> folders = assets.Addresses
            .Where(address => address.StartsWith(SoundRoot, StringComparison.Ordinal)).Order()
            .GroupBy(address => address[SoundRoot.Length..].Split('/')[0])
            .Where(folder => folder.Key != MusicFolder);
        foreach (IGrouping<string, string> folder in folders)
            AddGroup(board.AddLine(folder.Key), [.. folder.Select(assets.Load<SoundClip>)], Spatial.Contains(folder.Key) ? location : null);
    }

    private static void AddMusic(RectTransform line)
    {
        MusicController music = line.SceneObject.AddComponent(
            new MusicController { Title = line.AddWords(WordsWidth), MusicInitialiser = BattleLayout.AddMusic(line.SceneObject.Scene!.Create("Songs")) });
        line.AddKey("Play", music.PlayBackground);
        line.AddKey("Stop", music.Stop);
        line.AddKey("Danger", music.PlayDanger);
        line.AddKey("Calm", music.StopDanger);
        line.AddKey("Next", music.Next);
    }

    private static void AddWind(RectTransform line)
    {
        WindButtonsPanelController wind = line.SceneObject.AddComponent(
            new WindButtonsPanelController { WindInitialiser = BattleLayout.AddWind(line.SceneObject.Scene!.Create("Weather")) });
        line.AddWords(WordsWidth, "Wind");
        line.AddKey("Play", wind.StartWind);
        line.AddKey("Stop", wind.StopWind);
    }

    private static void AddGroup(RectTransform line, List<SoundClip> sounds, SceneObject? location)
    {
        SoundGroupController Group() => line.SceneObject.GetRequiredComponent<SoundGroupController>();

        (Label title, Label name) = (line.AddWords(TitleWidth), line.AddWords(NameWidth));
        line.AddKey("Play", () => Group().PlayOnce());
        line.AddKey("Next", () => Group().NextSound());
        line.SceneObject.AddComponent(new SoundGroupController(sounds)
        {
            PlayLocation = location,
            TitleText = title,
            NameText = name,
            ForeverButtonText = line.AddKey(SoundGroupController.LoopCaption, () => Group().InfinitePlayToggle()),
            PlayAllButtonText = line.AddKey(SoundGroupController.AllCaption, () => Group().PlayAllToggle()),
            LocationText = line.AddWords(LocationWidth),
        });
    }
}
