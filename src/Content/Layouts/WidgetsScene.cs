using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Seascape;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.UI;
using Ironwake.UI.Panels;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene.Update;

namespace Ironwake.Content.Layouts;

/// <summary>
/// The game's own controls on one page, in every state and at work, for those who build screens. Players never see it, so
/// its texts are not in the string tables.
/// </summary>
public sealed partial class WidgetsScene
{
    public const string Name = "Widgets";

    private const float Margin = 22;

    private readonly Canvas _canvas;
    private readonly SingleSoundPlayer _soundPlayer;
    private readonly ErrorMessageHandler _messages;
    private readonly PerFrameUpdater _updater;

    private WidgetsScene(Scene scene)
    {
        AddBattle(scene);
        SettingsManager settings = new(new SettingsModel(), static () => { });
        _soundPlayer = new SingleSoundPlayer(
            EffectVolumeAudioSource.ForInterface(scene.Create("Clicks").AddComponent<SoundSource>(), settings));
        _updater = scene.Create("Updater").AddComponent<PerFrameUpdater>();

        _canvas = scene.AddCanvas(Name);
        AddTitle();
        AddCategories();
        AddSpeeds();
        AddStates();
        AddWaiting();
        SlidingPanel details = AddDetails();
        AddOrders(details);
        _messages = _canvas.AddErrorMessage();
        _messages.SceneObject.RectTransform!.AnchoredPosition = new Vector2(0, -300);
    }

    public static void Build(Scene scene) => _ = new WidgetsScene(scene);

    private static void AddBattle(Scene scene)
    {
        SceneObject camera = new("Camera") { Tag = Camera.MainTag };
        camera.AddComponent(new Camera { OrthographicSize = 15 });
        camera.Transform.Position2D = new Vector2(0, Backdrop.SeaLevel + 6);
        scene.Add(camera);
        scene.Add(Backdrop.Build(Skies.Purple));
        scene.Add(Ships.BuildTrident(new Vector2(-15, Backdrop.SeaLevel)));
        scene.Add(Ships.BuildRaptor(new Vector2(15.5f, Backdrop.SeaLevel)));
    }

    /// <summary>Lets a click choose one of several buttons.</summary>
    private void Initialise(IReadOnlyList<CanvasGroupButton> buttons, int chosen)
    {
        foreach (CanvasGroupButton button in buttons)
        {
            button.Initialise(_soundPlayer, () =>
            {
                foreach (CanvasGroupButton other in buttons)
                    other.IsSelected = other == button;
            });
        }

        buttons[chosen].IsSelected = true;
    }

    private void AddTitle()
    {
        _canvas.AddText("WIDGETS", TextStyles.Title).Pin(Anchor.TopLeft, new Vector2(Margin, -34), new Vector2(420, 48));
        _canvas.AddText("Everything that can be clicked, in every state and at work.", TextStyles.Body with { Size = 18 })
            .Pin(Anchor.TopLeft, new Vector2(Margin + 2, -88), new Vector2(300, 52));
    }

    private void AddCategories()
    {
        RectTransform column = _canvas.AddRect("Categories")
            .Pin(Anchor.TopLeft, new Vector2(Margin, -250), new Vector2(Widgets.TileSize.X, 0)).StackDown(14);
        Initialise(
            [.. new[] { "Factory", "Defence", "Offence", "Tactical", "Ultra" }.Select(category =>
                column.AddTile(new CanvasGroupButton(), category.ToUpperInvariant(), SpriteFiles.Load($"Icons/{category}")))],
            chosen: 1);
    }

    private void AddSpeeds()
    {
        RectTransform row = _canvas.AddRect("Speeds").Pin(Anchor.TopRight, new Vector2(-28, -28), new Vector2(224, 50)).StackRight(8);
        Initialise([.. new[] { "II", "½", "1", "2" }.Select(sign => row.AddKey(new CanvasGroupButton(), sign))], chosen: 2);
    }
}
