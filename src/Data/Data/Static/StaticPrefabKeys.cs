using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

/// <summary>The keys of all object templates, by kind.</summary>
public static partial class StaticPrefabKeys
{
    /// <summary>The captains that the online shop sells, by item identifier.</summary>
    public static IReadOnlyDictionary<string, int> CaptainItems { get; } = NumberItems("CAPTAINEXO", CaptainExo.Count);

    /// <summary>The taunts that the online shop sells, by item identifier.</summary>
    public static IReadOnlyDictionary<string, int> HeckleItems { get; } = NumberItems("HECKLE", StaticData.NUM_OF_HECKLES);

    /// <summary>The body kits that the online shop sells, by item identifier.</summary>
    public static IReadOnlyDictionary<string, int> BodykitItems { get; } = NumberItems("BODYKIT", 59);

    public static GenericKey AudioSource { get; } = new("AudioSource", "UI/Sound");

    private static Dictionary<string, int> NumberItems(string prefix, int count) =>
        Enumerable.Range(0, count).ToDictionary(index => $"{prefix}{index:000}");

    public static class Effects
    {
        public static EffectKey BuilderDrone { get; } = new("BuilderDrone");

        public static GenericKey WaterChurn { get; } = new("Churn", "Effects");
    }
}
