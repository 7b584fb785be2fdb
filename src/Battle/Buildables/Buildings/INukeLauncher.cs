namespace Ironwake.Buildables.Buildings;

/// <summary>A building whose hits fill the whole view.</summary>
public interface INukeLauncher : IBuilding;
