namespace Ironwake.Scenes.Test.Performance;

/// <summary>The units that are reused have an enemy ship to shoot at.</summary>
internal sealed class GunshipRecyclingTestGod : UnitRecyclingTestGod
{
    public required IUnit Target { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Target, Right);
        base.Setup(helper);
    }
}
