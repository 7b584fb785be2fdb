namespace Ironwake;

/// <summary>A template component that prepares itself once, before anything is made with it.</summary>
public interface IPrefab
{
    void StaticInitialise();
}
