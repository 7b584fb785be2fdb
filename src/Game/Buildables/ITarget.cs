namespace Ironwake.Buildables;

/// <summary>Anything that can be aimed at and damaged.</summary>
public interface ITarget;
