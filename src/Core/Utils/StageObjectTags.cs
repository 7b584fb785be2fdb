namespace Ironwake.Utils;

/// <summary>The tags of scene objects that collision and detection code asks for.</summary>
public static class StageObjectTags
{
    public const string AIRCRAFT = "Aircraft";
    public const string SHIP = "Ship";
    public const string OFFENSIVE = "Offensive";
}
