namespace Ironwake.Scenes.Test.Balancing;

internal class BuildableVsBuildableTestGod : MatchUpTestGod<BuildableVsBuildableTest>;
