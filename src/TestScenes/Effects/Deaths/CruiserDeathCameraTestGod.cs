/*
 * Wires up the battle camera for two cruisers and offers one method for each thing to watch: a
 * nuke's explosion at a cruiser, or the camera's move to a cruiser's death or nuke. Setup must
 * have run before the focusing methods are called, as it creates the focuser they use.
 */
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>Where the camera looks when a cruiser is lost, by shots or by a nuke.</summary>
internal sealed class CruiserDeathCameraTestGod : TestGodBase
{
    private ICameraFocuser _cameraFocuser = null!;

    public required Cruiser LeftCruiser { get; init; }
    public required Cruiser RightCruiser { get; init; }

    public float CameraXInM => MainCamera.Transform.Position.X;

    /// <summary>
    /// Shows the explosion only; the matching camera move is a separate call, PlayerCruiserNuke.
    /// </summary>
    public void PlayerNuke() => ShowNuke(LeftCruiser);

    public void PlayerCruiser() => _cameraFocuser.FocusOnLeftCruiserDeath();

    public void PlayerCruiserNuke() => _cameraFocuser.FocusOnLeftCruiserNuke();

    public void AINuke() => ShowNuke(RightCruiser);

    public void AICruiser() => _cameraFocuser.FocusOnRightCruiserDeath();

    public void AICruiserNuke() => _cameraFocuser.FocusOnRightCruiserNuke();

    protected override void Setup(Helper helper)
    {
        helper.SetupCruisers(LeftCruiser, RightCruiser);
        SceneObject view = SceneObject.AddChild("BattleView");
        view.AddComponent<PointerBackground>();
        view.AddComponent<TogglableUpdater>();
        // The drag tracker is created while the initialiser's properties are set, so it joins the
        // view before the initialiser does.
        CameraInitialiser initialiser = view.AddComponent(
            new CameraInitialiser { MainCamera = MainCamera, DragTracker = view.AddComponent<TogglableDragTracker>() });
        _cameraFocuser = initialiser
            .Initialise(DataProvider.SettingsManager, LeftCruiser, RightCruiser, new NavigationPermitters(), UpdaterProvider.SwitchableUpdater)
            .CameraFocuser;
        // The camera parts were handed this updater above, and it is switched on once they are
        // wired.
        UpdaterProvider.SwitchableUpdater.Enabled = true;
    }

    private static void ShowNuke(Cruiser cruiser) => PrefabFactory.ShowExplosion(ExplosionType.Explosion500, new Vector3(cruiser.Position, 0));
}
