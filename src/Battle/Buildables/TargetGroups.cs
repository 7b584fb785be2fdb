using Ironwake.Engine.Physics;

namespace Ironwake.Buildables;

/// <summary>
/// Sides and types of targets, as a set. The physics knows them, so that weapons and shots make no contact with what
/// they would never attack. That only saves work: whoever gets a contact still asks its filter.
/// </summary>
public readonly record struct TargetGroups(ushort Bits)
{
    // The sides are the highest bits, because shapes are sorted by their groups.
    private const int FirstSideBit = 14;

    public static readonly TargetGroups None = default;
    private static readonly TargetGroups Sides = Of(Faction.Blues) | Of(Faction.Reds);
    private static readonly TargetGroups Types = new((1 << FirstSideBit) - 1);

    public static TargetGroups operator |(TargetGroups one, TargetGroups other) => new((ushort)(one.Bits | other.Bits));

    public static TargetGroups AllSidesBut(Faction faction) => Sides.Without(Of(faction));

    public static TargetGroups AllTypesBut(IReadOnlyList<TargetType> types)
    {
        TargetGroups rest = Types;
        for (int i = 0; i < types.Count; i++)
            rest = rest.Without(Of(types[i]));
        return rest;
    }

    /// <summary>
    /// For the shapes of a target. Targets pass through each other unnoticed. A shield has no type here, because it stops
    /// every kind of weapon.
    /// </summary>
    public static ContactFilter FilterOf(ITarget target)
    {
        TargetGroups groups = Of(target.Faction) | (target.IsShield ? None : Of(target.TargetType));
        return new ContactFilter(groups.Bits, Ignored: Sides.Bits);
    }

    /// <summary>For a shape that has no use for targets in any of these groups.</summary>
    public ContactFilter ToIgnoringFilter() => new(Ignored: Bits);

    private static TargetGroups Of(Faction faction) => new((ushort)(1 << FirstSideBit + (int)faction));

    private static TargetGroups Of(TargetType type) => new((ushort)(1 << (int)type));

    private TargetGroups Without(TargetGroups other) => new((ushort)(Bits & ~other.Bits));
}
