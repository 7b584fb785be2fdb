using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Brings the camera back to the player's cruiser, unless it is there already.</summary>
public sealed class PlayerCruiserFocusHelper(
    ICamera camera, ICameraFocuser cameraFocuser, ICruiser playerCruiser, bool isTutorial)
{
    public const float PLAYER_CRUISER_CAMERA_MARGIN_IN_M = 10;
    public const float BOW_SLOT_CAMERA_MARGIN_IN_M = 1;

    private static readonly SlotSpecification Bow = new(SlotType.Bow, BuildingFunction.Generic, PreferFromFront: true);

    /// <summary>For a building that goes anywhere on the cruiser.</summary>
    public void FocusOnPlayerCruiserIfNeeded()
    {
        if (IsAwayFrom(playerCruiser.Position, PLAYER_CRUISER_CAMERA_MARGIN_IN_M))
            cameraFocuser.FocusOnCruiser(playerCruiser);
    }

    /// <summary>The tutorial moves the camera itself. A hull without a bow slot has nothing to show.</summary>
    public void FocusOnPlayerBowSlotIfNeeded()
    {
        if (isTutorial || playerCruiser.SlotAccessor.GetSlots(Bow) is not [Slot bowSlot, ..])
            return;
        if (IsAwayFrom(bowSlot.Position, BOW_SLOT_CAMERA_MARGIN_IN_M))
            cameraFocuser.FocusOnNavalFactory(playerCruiser);
    }

    private bool IsAwayFrom(Vector2 place, float marginInM) =>
        Vector2.Distance(new Vector2(camera.Position.X, camera.Position.Y), place) >= marginInM;
}
