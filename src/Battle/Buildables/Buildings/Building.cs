using System.Numerics;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Buildables.Buildings;

/// <summary>Something that stands on a cruiser's slot.</summary>
public interface IBuilding : IBuildable, IPoolable<BuildingActivationArgs>
{
    BuildingCategory Category { get; }

    SlotSpecification SlotSpecification { get; }

    /// <summary>The point of the building that comes to lie on the slot's placement point.</summary>
    Vector2 PuzzleRootPoint { get; }

    bool IsBoostable { get; }

    /// <summary>The variant by its place in the catalogue, or -1.</summary>
    int VariantIndex { get; set; }

    void OverwriteComparableItem(string name, string description);

    void ApplyVariantStats(StatVariant statVariant);
}

/// <summary>The role of a building, and the role that a slot prefers.</summary>
public enum BuildingFunction
{
    Generic = 0,
    AntiAir = 1,
    AntiShip = 2,
    Shield = 3,
}

/// <summary>What a designer sets for every building.</summary>
public sealed record BuildingSettings : BuildableSettings
{
    /// <summary>The menu in which it is found.</summary>
    public required BuildingCategory Category { get; init; }

    public required SlotType SlotType { get; init; }

    /// <summary>The role that its slot should prefer.</summary>
    public BuildingFunction Function { get; init; }

    /// <summary>Whether it goes to the foremost free slot instead of the hindmost.</summary>
    public bool PreferCruiserFront { get; init; }
}

/// <summary>What a building is told when it is placed.</summary>
public sealed class BuildingActivationArgs(
    ICruiser parentCruiser,
    ICruiser enemyCruiser,
    CruiserSpecificFactories cruiserSpecificFactories,
    Slot parentSlot,
    IDoubleClickHandler<IBuilding> doubleClickHandler)
    : BuildableActivationArgs(parentCruiser, enemyCruiser, cruiserSpecificFactories)
{
    public Slot ParentSlot { get; } = parentSlot;

    public IDoubleClickHandler<IBuilding> DoubleClickHandler { get; } = doubleClickHandler;
}

/// <summary>Something that stands on a cruiser's slot. What it does when it is complete, its kinds decide.</summary>
public abstract class Building(BuildingSettings settings) : Buildable<BuildingActivationArgs>(settings), IBuilding
{
    private IDoubleClickHandler<IBuilding>? _doubleClickHandler;
    private int _protectorCount;

    public AudioClipWrapper? PlacementSound { get; set; }

    public override TargetType TargetType => TargetType.Buildings;

    public BuildingCategory Category { get; } = settings.Category;

    public SlotSpecification SlotSpecification { get; } =
        new SlotSpecification(settings.SlotType, settings.Function, settings.PreferCruiserFront);

    public Vector2 PuzzleRootPoint { get; private set; }

    public virtual bool IsBoostable => false;

    public override bool IsBuildingImmune => _protectorCount > 0 || base.IsBuildingImmune;

    /// <summary>Where it stands; gone if the slot went down before it.</summary>
    protected Slot? ParentSlot { get; private set; }

    protected override string TextKeyRoot => "Buildables/Buildings/";

    public override void SetBuildingImmunity(bool isImmune) => _protectorCount += isImmune ? 1 : -1;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        PuzzleRootPoint = SceneObject.GetChild("PuzzleRootPoint").Transform.Position2D;
    }

    public override void Activate(BuildingActivationArgs activationArgs)
    {
        base.Activate(activationArgs);

        _doubleClickHandler = activationArgs.DoubleClickHandler;
        ParentSlot = activationArgs.ParentSlot;
        if (ParentSlot.Exists())
        {
            LocalBoosterBoostableGroup.AddBoostProvidersList(ParentSlot.BoostProviders);
            HangOn(ParentSlot);
        }
        else
        {
            Log.Warning($"[Building.Activate] {PrefabName} has lost its slot and stands by itself.");
        }

        BecomeVariant(CruiserSpecificFactories.VariantChooser.ChooseBuildingVariant(PrefabName));
    }

    public override void StartConstruction()
    {
        base.StartConstruction();

        // A placement that had to be sent was heard when it was ordered.
        if (Faction == FactoryProvider.Role.OwnFaction && FactoryProvider.Role.IsSimulating)
            PlayPlacementSound();
    }

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        _protectorCount = 0;
    }

    protected override void OnSingleClick() => UIManager?.SelectBuilding(this);

    protected override void OnDoubleClick()
    {
        base.OnDoubleClick();
        _doubleClickHandler?.OnDoubleClick(this);
    }

    protected void HangOn(Slot slot) => SetWrapperParent(slot.SceneObject);

    protected void PlayPlacementSound()
    {
        if (PlacementSound is not null)
            FactoryProvider.Sound.UISoundPlayer.PlaySound(PlacementSound);
    }
}

/// <summary>Says whose construction has begun.</summary>
public sealed class BuildingStartedEventArgs(IBuilding startedBuilding) : EventArgs
{
    public IBuilding StartedBuilding { get; } = startedBuilding;
}

/// <summary>Says which building is ready.</summary>
public sealed class BuildingCompletedEventArgs(IBuilding completedBuilding) : EventArgs
{
    public IBuilding CompletedBuilding { get; } = completedBuilding;
}

/// <summary>Says which building has been lost.</summary>
public sealed class BuildingDestroyedEventArgs(IBuilding destroyedBuilding) : EventArgs
{
    public IBuilding DestroyedBuilding { get; } = destroyedBuilding;
}

/// <summary>The template object around a building.</summary>
public sealed class BuildingWrapper : BuildableWrapper<IBuilding>;
