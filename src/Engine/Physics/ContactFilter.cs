namespace Ironwake.Engine.Physics;

/// <summary>
/// Keeps shapes apart that have nothing to say to each other, more finely than layers do. The bits mean what the game
/// makes them mean. The default is in no group and ignores none, so it meets everything.
/// </summary>
/// <param name="Groups">The groups that the shape is in.</param>
/// <param name="Ignored">The shape makes no contact with one that is in any of these groups.</param>
public readonly record struct ContactFilter(ushort Groups = 0, ushort Ignored = 0)
{
    /// <summary>Whether neither of the two ignores the other.</summary>
    public bool Admits(ContactFilter other) => (Groups & other.Ignored | Ignored & other.Groups) == 0;
}
