using Ironwake.Engine;

namespace Ironwake.UI.BattleScene.ProgressBars;

/// <summary>Flashes when a cruiser is hit. Further hits neither lengthen nor repeat a flash.</summary>
public sealed class DamageTakenIndicator : SceneComponent
{
    private const float FlashTimeInS = 0.5f;

    /// <summary>The flash; inactive at first.</summary>
    public required SceneObject ImageObject { get; init; }

    public void UpdateDamageTakenIndicator()
    {
        if (ImageObject.IsActive)
            return;

        ImageObject.IsActive = true;
        CallAfter(FlashTimeInS, HideDamageTaken);
    }

    private void HideDamageTaken() => ImageObject.IsActive = false;
}
