using Ironwake.Content.Recipes.Weapons;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>An aircraft that pursues its prey.</summary>
public sealed record FighterRow : AircraftRow
{
    /// <summary>How far it sees what it can pursue.</summary>
    public required float EnemyFollowDetectionRangeInM { get; init; }

    /// <summary>One barrel. The fighter aims it and chooses its target, whatever this says of arc and targeting.</summary>
    public required WeaponRow Weapon { get; init; }

    internal override IReadOnlyList<WeaponRow> AllWeapons => [Weapon];

    protected override void Check()
    {
        base.Check();
        RowFaults.Require(Weapons.Count == 0 && Weapon.Barrels.Count == 1, "weapon", "must be the only one, with a single barrel");
    }
}
