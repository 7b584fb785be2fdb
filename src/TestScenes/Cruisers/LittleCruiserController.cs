using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>Tells the log where it was clicked.</summary>
internal sealed class LittleCruiserController : SceneComponent, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer) => Log.Information($"Clicked {pointer.Position}");
}
