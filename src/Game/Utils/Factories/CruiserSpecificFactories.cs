namespace Ironwake.Utils.Factories;

/// <summary>The services that differ from cruiser to cruiser.</summary>
public class CruiserSpecificFactories;
