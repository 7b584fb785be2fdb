using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Chooses a building at the press already, so that the same gesture can drag it onto a slot.</summary>
public sealed class BuildingButtonController : BuildableButtonController, IDrag, IEndDrag
{
    // The dragged picture floats above the pointer by one such part of the screen's height.
    private const int HandheldLiftDivisor = 20;
    private const int DesktopLiftDivisor = 21;

    private IBuildableWrapper<IBuilding> _buildingWrapper = null!;
    private BuildingClickHandler _clickHandler = null!;

    /// <summary>Follows the pointer, facing as the building will. All buttons may share one.</summary>
    public required Image ClickAndDragIcon { get; init; }

    public required BuildableClickAndDrag BuildableClickAndDrag { get; init; }

    public void Initialise(BattleHudArgs args, IBuildableWrapper<IBuilding> building, BuildingClickHandler clickHandler)
    {
        _buildingWrapper = building;
        _clickHandler = clickHandler;
        ClickAndDragIcon.Transform.LocalRotation = new Rotation(0, IsMirrored: !args.PlayerCruiser.IsOnTheLeft());
        Initialise(args, building.Buildable, PlayerVariants.IndexOf(building.Buildable));
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer.Button == PointerButton.Primary && IsPresented)
            HandleClick();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || !IsPresented || !Enabled || _clickHandler.UpgradeSource is not null)
            return;

        int lift = (int)GameHost.Current.Screen.Size.Y / (SystemInfoIW.Instance.IsHandheld ? HandheldLiftDivisor : DesktopLiftDivisor);
        ClickAndDragIcon.Sprite = Buildable.Sprite;
        ClickAndDragIcon.Transform.Position2D = pointer.Position + new Vector2(0, lift);
        ShowDragging(true);
    }

    public void OnEndDrag(PointerEvent pointer) => ShowDragging(false);

    /// <summary>A hotkey may take the menu away in mid-drag.</summary>
    public override void OnDismissing()
    {
        base.OnDismissing();
        ShowDragging(false);
    }

    protected override void HandleClick() => _clickHandler.HandleClick(IsMatch, _buildingWrapper);

    protected override void HandleHover() => UIManager.PeekBuildingDetails(_buildingWrapper.Buildable);

    private void ShowDragging(bool isDragging)
    {
        BuildableClickAndDrag.ClickAndDragging = isDragging;
        ClickAndDragIcon.SceneObject.IsActive = isDragging;
    }
}
