using Ironwake.Engine;

namespace Ironwake.Gauntlet;

/// <summary>Fits the Gauntlet to an arsenal that is balanced for the other modes.</summary>
public sealed record GauntletTuning
{
    public const string Address = "Gauntlet";

    public static GauntletTuning Current =>
        GameHost.Current.Assets.TryLoad(Address, out GauntletTuning? tuning) ? tuning : new GauntletTuning();

    /// <summary>The share of their health that the units of the waves have.</summary>
    public float WaveHealthShare { get; init; } = 1;
}
