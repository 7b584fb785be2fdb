using Ironwake.UI.Filters;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>Ticks each frame while a permission holds. Without one it is silent.</summary>
public sealed class TogglableUpdater : SceneUpdater
{
    private IBroadcastingFilter? _enabledFilter;

    /// <summary>Sets the permission, in place of an earlier one.</summary>
    public void Initialise(IBroadcastingFilter? enabledFilter) => _enabledFilter = enabledFilter;

    protected override void OnFrame()
    {
        if (_enabledFilter is { IsMatch: true })
            EmitUpdated();
    }
}
