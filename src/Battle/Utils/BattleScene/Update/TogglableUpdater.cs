using Ironwake.UI.Filters;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>Ticks each frame while a permission holds. Without one it is silent.</summary>
public sealed class TogglableUpdater : SceneUpdater
{
    private IBroadcastingFilter? _enabledFilter;
    private ISwitchableUpdater? _master;

    /// <summary>Sets the permission, in place of an earlier one.</summary>
    /// <param name="master">Keeps this one silent while it is switched off itself.</param>
    public void Initialise(IBroadcastingFilter? enabledFilter, ISwitchableUpdater? master = null) =>
        (_enabledFilter, _master) = (enabledFilter, master);

    protected override void OnFrame()
    {
        if (_enabledFilter is { IsMatch: true } && _master is not { Enabled: false })
            EmitUpdated();
    }
}
