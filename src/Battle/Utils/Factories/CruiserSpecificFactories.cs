using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Targets;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Utils.Factories;

/// <summary>The services that differ from cruiser to cruiser. Tests set only what they need.</summary>
public sealed class CruiserSpecificFactories
{
    public ICruiser EnemyCruiser { get; init; } = null!;

    public AircraftProvider AircraftProvider { get; init; } = null!;

    public GlobalBoostProviders GlobalBoostProviders { get; init; } = new();

    public IVariantChooser VariantChooser { get; init; } = new EnemyVariantChooser();

    /// <summary>Only the player has any, and only in the Gauntlet.</summary>
    public IPerks? Perks { get; init; }

    public CruiserTargetFactoriesProvider Targets { get; init; } = null!;

    public DroneFeedbackFactory DroneFeedbackFactory { get; init; } = null!;

    /// <summary>Announces what happens to this cruiser's buildables. Silent for the enemy's.</summary>
    public IPrioritisedSoundPlayer BuildableEffectsSoundPlayer { get; init; } = new DummySoundPlayer();
}
