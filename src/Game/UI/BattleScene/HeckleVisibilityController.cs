using Ironwake.Data;
using Ironwake.Engine;

namespace Ironwake.UI.BattleScene;

/// <summary>Hides its object for the whole battle if the player has switched heckles off.</summary>
public sealed class HeckleVisibilityController : SceneComponent
{
    protected override void OnFirstFrame() => SceneObject.IsActive = DataProvider.SettingsManager.HecklesAllowed;
}
