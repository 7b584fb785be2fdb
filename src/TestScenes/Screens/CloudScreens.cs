using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The scene in which the cloud save is tried.</summary>
internal sealed class CloudScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() => [Screen("CloudSave", OpenAndSave)];

    private static async Task OpenAndSave(GalleryStage stage)
    {
        stage.Canvas.SceneObject.AddComponent(new TrialServices());
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        ScreenFrame frame = new(stage.Canvas, "CloudSave");
        frame.AddPlace(Skies.Dusk, new PlaceView());
        Image panel = frame.Main.AddColumnPanel("Account").Sized(frame.Main.Width, 0).Pin(Anchor.Bottom);
        CloudSaveLoadTestSceneGod god = frame.Attach(new CloudSaveLoadTestSceneGod
        {
            IdTextBox = panel.AddText("Id", Theme.ItemName.Verbatim()),
            CoinsTextBox = panel.AddText("Coins", Theme.Body),
            CreditsTextBox = panel.AddText("Credits", Theme.Body),
            SaveBtn = AddButton(frame, "Save"),
            LoadBtn = AddButton(frame, "Load"),
            SoundPlayer = stage.SoundPlayer,
        });

        await stage.UntilAsync(() => god.IdTextBox.Text != "", "the player is signed in");
        await stage.ClickAsync("Save", "Load");
        Task<List<string>> keys = OnlineServices.Current.Save.Keys();
        while ((await keys).Count == 0)
            keys = OnlineServices.Current.Save.Keys();
    }

    private static CanvasGroupButton AddButton(ScreenFrame frame, string word)
    {
        CanvasGroupButton button = frame.Actions.AddSecondaryButton(new CanvasGroupButton(), word, key: null);
        button.Caption().Text = word;
        return button;
    }
}
