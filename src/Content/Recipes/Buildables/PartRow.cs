namespace Ironwake.Content.Recipes.Buildables;

/// <summary>A piece of a silhouette that can move by itself. The place is that of its picture's middle.</summary>
/// <param name="Name">Of its object, by which a family's recipe finds it.</param>
/// <param name="Picture">Folder and name.</param>
/// <param name="SweepInS">How long a radar takes for a turn about its mast; 0 keeps it still.</param>
/// <param name="SpinInS">How long a wheel takes for a turn about its middle; 0 keeps it still.</param>
/// <param name="SwayInS">How long it takes to go to and fro, as far to each side as the sway says; 0 keeps it still.</param>
public sealed record PartRow(
    string Name, string Picture, float XInM, float YInM, float SweepInS = 0, float SpinInS = 0,
    float SwayInS = 0, float SwayXInM = 0, float SwayYInM = 0);
