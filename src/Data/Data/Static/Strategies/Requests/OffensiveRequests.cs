namespace Ironwake.Data.Static.Strategies.Requests;

/// <summary>Short names for new requests, for the tables of strategies.</summary>
internal static class OffensiveRequests
{
    public static OffensiveRequest AirLow => new(OffensiveType.Air, OffensiveFocus.Low);
    public static OffensiveRequest AirHigh => new(OffensiveType.Air, OffensiveFocus.High);
    public static OffensiveRequest NavalLow => new(OffensiveType.Naval, OffensiveFocus.Low);
    public static OffensiveRequest NavalHigh => new(OffensiveType.Naval, OffensiveFocus.High);
    public static OffensiveRequest BuildingsLow => new(OffensiveType.Buildings, OffensiveFocus.Low);
    public static OffensiveRequest BuildingsHigh => new(OffensiveType.Buildings, OffensiveFocus.High);
    public static OffensiveRequest UltrasLow => new(OffensiveType.Ultras, OffensiveFocus.Low);
    public static OffensiveRequest UltrasHigh => new(OffensiveType.Ultras, OffensiveFocus.High);
}
