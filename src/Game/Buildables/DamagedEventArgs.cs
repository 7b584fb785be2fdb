namespace Ironwake.Buildables;

/// <summary>Says who did the damage, if anybody is known.</summary>
public sealed class DamagedEventArgs(ITarget? damageSource) : EventArgs
{
    public ITarget? DamageSource { get; } = damageSource;
}
