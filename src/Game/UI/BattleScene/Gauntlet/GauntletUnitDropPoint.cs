using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Physics;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>The place astern of the player's cruiser that launches the selected unit card, when it is tapped or dropped on.</summary>
public sealed class GauntletUnitDropPoint : SceneComponent, IPointerClick, IDrop
{
    private const float RearClearanceInM = 0.5f;

    private GauntletBattleArgs _args = null!;

    public required BoxShape DropShape { get; init; }

    /// <summary>Shown while a unit card is selected.</summary>
    public required SceneObject AvailableRoot { get; init; }

    /// <summary>Plays while its object is active.</summary>
    public required ParticleSystem PlacedFeedback { get; init; }

    public required AudioClipWrapper PlacedSound { get; init; }

    public void Initialise(GauntletBattleArgs args)
    {
        _args = args;
        Transform.Position2D = new Vector2(args.PlayerCruiser.GetHullBounds().Min.X - RearClearanceInM - DropShape.Size.X / 2, 0);
    }

    public void Refresh()
    {
        bool isAvailable = _args.Placement.SelectedCard is { IsBuilding: false } && !PlacedFeedback.SceneObject.IsActive;

        // The view of the cruiser ends at its stern.
        if (isAvailable && !AvailableRoot.IsActive && !IsInView())
            _args.CameraFocuser.FocusMidLeft();
        AvailableRoot.IsActive = DropShape.IsEnabled = isAvailable;
    }

    public void OnPointerClick(PointerEvent pointer) => PlaceSelectedUnit(pointer);

    public void OnDrop(PointerEvent pointer) => PlaceSelectedUnit(pointer);

    private bool IsInView() => GameHost.Current.Drawing.MainCamera?.ViewBounds.Contains(Transform.Position2D) == true;

    private void PlaceSelectedUnit(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || !_args.Placement.TryPlaceSelectedUnit())
            return;

        _args.SoundPlayer.PlaySound(PlacedSound);
        ShowPlaced(true);
        CallAfter(PlacedFeedback.Settings.DurationInS, () => ShowPlaced(false));
    }

    private void ShowPlaced(bool isShown)
    {
        PlacedFeedback.SceneObject.IsActive = isShown;
        Refresh();
    }
}
