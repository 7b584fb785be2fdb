namespace Ironwake.Engine.Physics;

/// <summary>An outline that overlaps others: it makes contacts and answers queries.</summary>
public abstract class Shape : SceneComponent
{
}
