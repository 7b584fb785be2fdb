using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test;

/// <summary>One of several situations that a scene lays out side by side.</summary>
internal interface ITestScenario
{
    Camera Camera { get; }
}
