using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Effects.Explosions;

/// <summary>Explosions side by side without end, to compare their sizes.</summary>
internal sealed class ExplosionSizeTestGod : TestGodBase
{
    private const float PauseInS = 0.25f;

    public List<ExplosionLoop> Loops { get; } = [];

    protected override void Setup(Helper helper)
    {
        foreach (ExplosionController controller in All<ExplosionController>())
            Loops.Add(new ExplosionLoop(controller, again => CallAfter(PauseInS, again)));
    }
}
