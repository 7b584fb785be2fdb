namespace Ironwake.Engine.Network;

/// <summary>Whose call the host heeds. Anybody else's is ignored.</summary>
public enum Callers
{
    Owner,
    Anybody,
}
