namespace Ironwake.Engine.Interface;

/// <summary>Turns the pointer's state into events: to the interface first, then to world objects.</summary>
public sealed class PointerRouter
{
    internal PointerRouter() { }

    internal void Dispatch()
    {
    }
}
