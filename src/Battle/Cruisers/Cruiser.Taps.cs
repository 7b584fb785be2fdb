using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Cruisers;

// The player taps the hull, or the fog that hides it. On the enemy's, a building behind the hull is meant rather than
// the hull itself.
public partial class Cruiser
{
    private static readonly Shape[] _shapesUnderPointer = new Shape[64];

    private IBattleSelection _uiManager = null!;
    private ClickHandler _clickHandler = null!;
    private IDoubleClickHandler<ICruiser> _cruiserDoubleClickHandler = null!;
    private AudioClipWrapper? _selectedSound;

    /// <summary>The building that the last single click meant. By the second one the camera may have moved.</summary>
    private IBuilding? _meantBuilding;

    public event EventHandler? Clicked;

    private bool IsOwnSide => Faction == FactoryProvider.Role.OwnFaction;

    private void InitialiseTaps(CruiserArgs args)
    {
        _uiManager = args.UiManager;
        _buildingDoubleClickHandler = args.BuildingDoubleClickHandler;
        _cruiserDoubleClickHandler = args.CruiserDoubleClickHandler;
        _clickHandler = SceneObject.GetRequiredComponent<ClickHandlerWrapper>()
            .GetClickHandler(Constants.DEFAULT_DOUBLE_CLICK_THRESHOLD_IN_S);
        _clickHandler.SingleClick += OnSingleClick;
        _clickHandler.DoubleClick += OnDoubleClick;
        LoadSelectedSoundAsync().Forget("Loading the sound of a chosen cruiser");
    }

    private void ForgetTaps()
    {
        _clickHandler.SingleClick -= OnSingleClick;
        _clickHandler.DoubleClick -= OnDoubleClick;
    }

    private async Task LoadSelectedSoundAsync() =>
        _selectedSound = await SoundFetcher.GetSoundAsync(
            IsOwnSide ? SoundKeys.UI.Selected.FriendlyCruiser : SoundKeys.UI.Selected.EnemyCruiser);

    private void OnSingleClick(object? sender, EventArgs e)
    {
        _meantBuilding = FindMeantBuilding();
        if (_meantBuilding is not null)
            _uiManager.SelectBuilding(_meantBuilding);
        else
            _uiManager.ShowCruiserDetails(this);

        _helper.FocusCameraOnCruiser();
        if (_selectedSound is not null)
            FactoryProvider.Sound.UISoundPlayer.PlaySound(_selectedSound);
        Clicked?.Invoke(this, EventArgs.Empty);
    }

    private void OnDoubleClick(object? sender, EventArgs e)
    {
        if (_meantBuilding is { IsDestroyed: false } building)
            _buildingDoubleClickHandler.OnDoubleClick(building);
        else
            _cruiserDoubleClickHandler.OnDoubleClick(this);
    }

    private IBuilding? FindMeantBuilding()
    {
        if (IsOwnSide || GameHost.Current.Drawing.MainCamera is not { } camera)
            return null;

        Vector2 pointer = FindPointerPosition(camera);
        if (_fog.Hides(pointer))
            return null;

        int numOfShapes = GameHost.Current.Physics.OverlapPoint(pointer, _shapesUnderPointer, PhysicsLayers.Targets);
        IBuilding? meant = null;
        for (int i = 0; i < numOfShapes && meant is null; i++)
        {
            ITarget? target = _shapesUnderPointer[i].SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
            if (target is IBuilding { IsDestroyed: false } building && building.ParentCruiser == this)
                meant = building;
        }

        Array.Clear(_shapesUnderPointer, 0, numOfShapes);
        return meant;
    }

    private static Vector2 FindPointerPosition(Camera camera)
    {
        IInput input = InputIW.Instance;
        Vector3 mouse = input.MousePosition;
        return camera.ScreenToWorld(input.TouchCount > 0 ? input.GetTouchPosition(0) : new Vector2(mouse.X, mouse.Y));
    }
}
