namespace Ironwake.Engine.Network;

/// <summary>A value that changes by little, so that a variable sends the step in its place.</summary>
internal interface INetSteps<TSelf>
{
    void WriteStepTo(TSelf next, NetWriter writer);

    /// <exception cref="NetProtocolException">The step leads to no such value.</exception>
    TSelf ReadStep(NetReader reader);
}
