using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils;

namespace Ironwake.Buildables;

/// <summary>A house on the enemy's shore that can be shot to ruins. Nobody repairs it.</summary>
public sealed class CivBuilding : Target
{
    /// <summary>Houses that one blast hits fall one after the other.</summary>
    private const float LongestFallDelayInS = 0.2f;

    private readonly SceneObject _building;
    private readonly SceneObject? _wreckage;

    /// <param name="building">The whole house with its shape, below the component.</param>
    /// <param name="wreckage">What is left of it.</param>
    public CivBuilding(SceneObject building, SceneObject? wreckage = null, float maxHealth = 100) : base(maxHealth)
    {
        _building = building;
        _wreckage = wreckage;
        Faction = Faction.Reds;
    }

    public override TargetType TargetType => TargetType.Buildings;

    public override Vector2 Size => _building.GetComponentInChildren<Shape>(includeInactive: true)?.Bounds.Size ?? Vector2.One;

    protected override void OnCreated() => _wreckage?.IsActive = false;

    protected override bool CanRepairCommandExecute() => false;

    protected override void InternalDestroy() => CallAfter(RandomGenerator.Range(0, LongestFallDelayInS), Fall);

    private void Fall()
    {
        _building.IsActive = false;
        _wreckage?.IsActive = true;
    }
}
