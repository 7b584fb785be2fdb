using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Effects.Laser;

/// <summary>The flap of a laser turret: closed while it fires, open while it cools.</summary>
public sealed class LaserFlapController : SceneComponent
{
    public const string CLOSED_STATE = "ClosedFlap";
    public const string OPENED_STATE = "OpenedFlap";

    public void CloseFlap() => Play(CLOSED_STATE);

    public void OpenFlap() => Play(OPENED_STATE);

    private void Play(string state) => SceneObject.GetRequiredComponent<Animator>().Play(state);
}
