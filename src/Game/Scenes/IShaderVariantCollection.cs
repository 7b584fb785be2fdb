namespace Ironwake.Scenes;

/// <summary>Shaders that a platform can compile before they are needed. The desktop has none: its one shader comes with the window.</summary>
public interface IShaderVariantCollection
{
    void WarmUp();
}
