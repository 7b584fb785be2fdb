namespace Ironwake.Scenes.Test.Factories;

/// <summary>Slow enough to watch a factory and its units being built.</summary>
internal class SlowFactoryTestGod : SingleFactoryTestGod
{
    public SlowFactoryTestGod() => BuildSpeedMultiplier = 5;
}
