using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Effects;
using Ironwake.Engine.Drawing;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils.Factories;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;

/// <summary>A weapon: barrels that share a target.</summary>
public interface IBarrelWrapper : ITargetConsumer, IManagedDisposable
{
    IDamageCapability DamageCapability { get; }

    float RangeInM { get; }

    Vector2 Position { get; }

    IReadOnlyList<SpriteRenderer> Renderers { get; }

    /// <summary>Prepares the weapon once, on the template and on every copy.</summary>
    void StaticInitialise();

    /// <summary>Arms the weapon when its owner is complete.</summary>
    void Initialise(
        IBuildable parent,
        CruiserSpecificFactories cruiserSpecificFactories,
        ObservableCollection<IBoostProvider>? localBoostProviders = null,
        IReadOnlyList<ObservableCollection<IBoostProvider>>? globalFireRateBoostProviders = null,
        IAnimation? barrelFiringAnimation = null);

    void ApplyVariantStats(IBuilding owner);

    void ApplyVariantStats(IUnit owner);
}
