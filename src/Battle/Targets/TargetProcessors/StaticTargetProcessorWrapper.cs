namespace Ironwake.Targets.TargetProcessors;

/// <summary>For weapons that only ever attack the enemy cruiser.</summary>
public sealed class StaticTargetProcessorWrapper : TargetProcessorWrapper
{
    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args) =>
        args.CruiserTargetFactories.ProcessorFactory.StaticTargetProcessor;
}
