namespace Ironwake.Targets.TargetProcessors;

/// <summary>For weapons that reach the enemy's buildings from anywhere. All of a cruiser attack the same target.</summary>
public sealed class GlobalTargetProcessorWrapper : TargetProcessorWrapper
{
    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args) =>
        args.CruiserTargetFactories.ProcessorFactory.OffensiveBuildableTargetProcessor;
}
