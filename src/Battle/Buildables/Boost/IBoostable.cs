namespace Ironwake.Buildables.Boost;

/// <summary>A value that boosts multiply.</summary>
public interface IBoostable
{
    float BoostMultiplier { get; set; }
}
