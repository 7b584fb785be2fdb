using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Bench.Battles;

/// <summary>
/// The buildings and units of one side, finished at once and kept at full strength. No hull has room for so many, so
/// several buildings share a slot, and units begin all over their half of the sea.
/// </summary>
/// <param name="toughness">Everything has so many times its usual health.</param>
internal sealed class Force(Cruiser cruiser, Cruiser enemy, float toughness)
{
    /// <summary>A toughness with which everything outlives a measurement.</summary>
    public const float Immortal = 10_000;

    private const float NearestToMiddleInM = 2;
    private const float FurthestFromMiddleInM = 22;
    private const float TakeOffHeightInM = 10;

    private readonly List<Post> _posts = [];
    private readonly Dictionary<SlotType, int> _buildingCounts = [];

    public int Losses { get; private set; }

    public int HitsTaken { get; private set; }

    /// <summary>Adds so many, taking the kinds in turn.</summary>
    public void Add(int count, IReadOnlyList<BuildingKey> kinds)
    {
        for (int i = 0; i < count; i++)
        {
            IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(kinds[i % kinds.Count]);
            Slot slot = NextSlot(template.Buildable.SlotSpecification.SlotType);
            Man(new Post(() => cruiser.ConstructBuilding(template, slot, ignoreBuildTime: true, ignoreDroneRequirement: true)));
        }
    }

    public void Add(int count, IReadOnlyList<UnitKey> kinds)
    {
        for (int i = 0; i < count; i++)
        {
            IUnit template = PrefabFactory.GetUnitWrapperPrefab(kinds[i % kinds.Count]).Buildable;
            float x = MathF.CopySign(float.Lerp(NearestToMiddleInM, FurthestFromMiddleInM, (float)i / count), cruiser.Position.X);
            Man(new Post(() => Launch(template, x)));
        }
    }

    /// <summary>Drones repair in proportion to the health, so on what is immortal they would come and go in every step.</summary>
    public void StopRepairs() => ((RepairManager)cruiser.RepairManager).DisposeManagedState();

    public void ReplaceLosses()
    {
        foreach (Post post in _posts)
        {
            if (post.IsVacant)
                Fill(post);
        }
    }

    private Slot NextSlot(SlotType type)
    {
        IReadOnlyList<Slot> slots = cruiser.SlotAccessor.GetAllSlots(type);
        _buildingCounts[type] = _buildingCounts.GetValueOrDefault(type) + 1;
        return slots[_buildingCounts[type] % slots.Count];
    }

    private Unit Launch(IUnit template, float x)
    {
        Unit unit = FactoryProvider.UnitPools.GetPool(template).TakeItem();
        unit.Rotation = cruiser.Rotation;
        unit.Position = new Vector2(x, unit.Category == UnitCategory.Naval ? Constants.WATER_LINE + unit.YSpawnOffset : TakeOffHeightInM);
        unit.Activate(new BuildableActivationArgs(cruiser, enemy, cruiser.CruiserSpecificFactories));
        unit.NumOfDronesRequired = 1;
        unit.StartConstruction();
        cruiser.UnitMonitor.RegisterExternalUnit(unit);
        unit.FinishConstruction();
        return unit;
    }

    private void Man(Post post)
    {
        _posts.Add(post);
        Fill(post);
    }

    private void Fill(Post post)
    {
        Target target = (Target)post.Create();
        target.OverrideMaxHealthAndFill(toughness * target.MaxHealth);
        post.IsVacant = false;
        target.Damaged += OnDamaged;
        target.Destroyed += OnDestroyed;

        void OnDestroyed(object? sender, DestroyedEventArgs e)
        {
            target.Damaged -= OnDamaged;
            target.Destroyed -= OnDestroyed;
            post.IsVacant = true;
            Losses++;
        }
    }

    private void OnDamaged(object? sender, DamagedEventArgs e) => HitsTaken++;

    /// <summary>A place in the order of battle, and how to fill it.</summary>
    private sealed record Post(Func<IBuildable> Create)
    {
        public bool IsVacant { get; set; }
    }
}
