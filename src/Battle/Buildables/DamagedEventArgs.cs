namespace Ironwake.Buildables;

/// <summary>Says who did the damage, if anybody is known.</summary>
public readonly record struct DamagedEventArgs(ITarget? DamageSource);
