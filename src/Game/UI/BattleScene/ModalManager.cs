using Ironwake.UI.Cameras;

namespace Ironwake.UI.BattleScene;

/// <summary>The base of panels that keep the player from moving the camera while they are shown.</summary>
public abstract class ModalManager(NavigationPermitterManager navigationPermitterManager)
{
    private NavigationPermittersState? _stateOnShowMenu;

    protected void ShowModal() => _stateOnShowMenu ??= navigationPermitterManager.PauseNavigation();

    protected void HideModal()
    {
        if (_stateOnShowMenu is not null)
            navigationPermitterManager.RestoreNavigation(_stateOnShowMenu);

        _stateOnShowMenu = null;
    }
}
