using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Profile;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The profile on a screen of its own, and the list of captains that stands by itself.</summary>
internal sealed class ProfileScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        .. Profile("Profile"),
        .. Profile("Profile/Heckles", "HeckleSlot2", "HeckleBubble"),
        .. Profile("Profile/Name", "EditNameButton"),
        .. NewAndFull("CaptainSelector", stage =>
        {
            CaptainSelectorPanel panel = ProfileLayout.BuildCaptainSelector(new ScreenFrame(stage.Canvas, "Captains").Content);
            panel.Initialise(stage.SoundPlayer);
            return panel.DisplayExoList();
        }),
    ];

    private static TestScene[] Profile(string name, params string[] clicks) => NewAndFull(name, stage =>
    {
        ScreenFrame frame = new(stage.Canvas, "Loadout");
        frame.AddPlace(Skies.Cold, new PlaceView { Horizon = 0.56f, Skyline = "Himalayas" });
        ProfileDetailsController profile = ProfileLayout.Build(frame);
        profile.Initialise(stage.SoundPlayer);
        profile.ShowProfile();
        return stage.ClickAsync(clicks);
    });
}
