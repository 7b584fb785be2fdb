/*
 * Writes the host clock's local time and the object's name to the log on each pointer click.
 */
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>Logs the clicks on its object.</summary>
internal sealed class ClickController : SceneComponent, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) =>
        Log.Information($"{GameHost.Current.TimeProvider.GetLocalNow().DateTime}:  {SceneObject.Name} OnPointerClick()");
}
