using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>
/// An hourglass on a building of the player's that has work but no drones: an outline that waits its turn, or a factory
/// that is paused or has no room for its next unit.
/// </summary>
internal sealed class WaitingSign(Building owner, SpriteRenderer sign, FillImage seam) : SceneComponent
{
    /// <summary>It is still seen when the whole sea is in view.</summary>
    private static readonly Vector2 LeastSizeInPixels = new(24);

    public static void AddTo(SceneObject body, Building building, Vector2 middle) => body.AddComponent(new WaitingSign(
        building,
        body.AddChild("WaitingSign", middle).AddComponent(new SpriteRenderer(Pictures.Find("Slots/Waiting"))
        {
            SortingLayer = SortingLayers.SIGNS, SortingOrder = 2, LeastSizeInPixels = LeastSizeInPixels, IsEnabled = false,
        }),
        body.GetChild("Progress/SeamImage").GetRequiredComponent<FillImage>()));

    protected override void OnShow()
    {
        bool isWaiting = owner.DroneConsumer is { NumOfDrones: 0 };
        sign.IsEnabled = isWaiting && SideLooks.IsOwn(owner.Faction);
        seam.IsEnabled = !isWaiting;
    }
}
