using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Profile;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.LoadoutScreen;

namespace Ironwake.Content.Layouts.Screens.Loadout;

/// <summary>The loadout.</summary>
// PENDING(issue 17): all but the profile, which is the only page so far.
internal static class LoadoutLayout
{
    public static InfiniteLoadoutScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "LoadoutScreen");
        frame.AddPlace(Skies.Cold, new PlaceView { Horizon = 0.56f, Skyline = "Himalayas" });
        CanvasGroupButton back = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle("UI/BattleHub/Profile");
        return frame.Attach(new InfiniteLoadoutScreenController { BackButton = back, ProfileDetails = ProfileLayout.Build(frame) });
    }
}
