using Ironwake.Scenes.Test.Factories;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>A factory is heard whenever it has finished a unit.</summary>
internal sealed class UnitReadySoundTestGod : SingleFactoryTestGod;
