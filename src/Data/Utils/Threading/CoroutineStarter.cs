using Ironwake.Engine;

namespace Ironwake.Utils.Threading;

/// <summary>Lends itself to plain objects that have no component on which to run a timed routine.</summary>
public sealed class CoroutineStarter : SceneComponent;
