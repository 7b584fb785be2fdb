using Ironwake.Engine;

namespace Ironwake.PvP.Lobbies;

/// <summary>A time, in real seconds, during which a request is not to be made again.</summary>
public sealed class RateLimitCooldown(float cooldownTimeLength)
{
    private float _cooldownFinishedTime = -1;

    public float CooldownTimeLength { get; } = cooldownTimeLength;

    public bool CanCall => GameHost.Current.Clock.RealTime > _cooldownFinishedTime;

    public void PutOnCooldown(float? length = null) => _cooldownFinishedTime = GameHost.Current.Clock.RealTime + (length ?? CooldownTimeLength);
}
