/*
 * Puts the page together and holds what its parts share: the canvas, the sound player, the updater
 * and the message handler. OnCreated fills the first three before it calls a method that adds
 * controls, since those use them at once. The Initialise method here turns a list of buttons into
 * a group with one selected, and AddCategories and AddSpeeds both end in it.
 */
using Ironwake.Content.Layouts.Battle.Simple;
using Ironwake.Content.Recipes;
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.UI;
using Ironwake.UI.Panels;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene.Update;

namespace Ironwake.Scenes.Test.Showcases;

/// <summary>
/// The game's own controls on one page, in every state and at work, for those who build screens. Players never see it, so
/// its texts are not in the string tables.
/// </summary>
internal sealed partial class WidgetsPage : SceneComponent
{
    private const float Margin = 22;

    private Canvas _canvas = null!;
    private SingleSoundPlayer _soundPlayer = null!;
    private ErrorMessageHandler _messages = null!;
    private PerFrameUpdater _updater = null!;

    protected override void OnCreated()
    {
        Scene scene = SceneObject.Scene!;
        _soundPlayer = new SingleSoundPlayer(
            EffectVolumeAudioSource.ForInterface(scene.Create("Clicks").AddComponent<SoundSource>(), DataProvider.SettingsManager));
        // The updater is expected on the page's own object, so it has to be added there before
        // this runs.
        _updater = SceneObject.GetRequiredComponent<PerFrameUpdater>();

        _canvas = scene.AddCanvas("Widgets");
        AddTitle();
        AddCategories();
        AddSpeeds();
        AddStates();
        AddWaiting();
        SlidingPanel details = AddDetails();
        AddOrders(details);
        // The buttons above already refer to _messages, but their actions read the field only on a
        // click, when it is set. An action run during the set-up would meet null.
        _messages = _canvas.AddErrorMessage();
        _messages.SceneObject.RectTransform!.AnchoredPosition = new Vector2(0, -300);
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

        // No click happens here, so the first choice is set directly; chosen must be a valid
        // index.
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
        // The collection expression runs the query once and stores the buttons. A bare Select
        // would add new tiles on each pass over it. Index 1 is Defence.
        Initialise(
            [.. new[] { "Factory", "Defence", "Offence", "Tactical", "Ultra" }.Select(category =>
                column.AddTile(new CanvasGroupButton(), category.ToUpperInvariant(), Pictures.Find($"Icons/{category}")))],
            chosen: 1);
    }

    private void AddSpeeds()
    {
        RectTransform row = _canvas.AddRect("Speeds").Pin(Anchor.TopRight, new Vector2(-28, -28), new Vector2(224, 50)).StackRight(8);
        Initialise([.. new[] { "II", "½", "1", "2" }.Select(sign => row.AddKey(new CanvasGroupButton(), sign))], chosen: 2);
    }
}
