using Ironwake.Buildables;
using Ironwake.Engine.Network;
using Ironwake.PvP.Battle;

namespace Ironwake.PvP.Replication;

/// <summary>
/// Gives the guest the construction of a building or unit. The guest runs the same life cycle, so sounds, smoke, boosts
/// and fog follow by themselves.
/// </summary>
public abstract class PvPBuildable(IBuildable buildable) : PvPTarget((Target)buildable)
{
    private const float ProgressSteps = byte.MaxValue;

    private NetCall _completed = null!;

    /// <summary>On the guest: the host has ended this life, by whatever means.</summary>
    public abstract void Release();

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => (byte)(buildable.BuildProgress * ProgressSteps), ShowProgress);
        _completed = registry.ToGuests(ShowCompletion);
        buildable.CompletedBuildable += OnCompleted;
    }

    protected virtual void ShowCompletion()
    {
        // Damage that was done meanwhile isn't made good.
        buildable.FinishConstruction();
        ShowHealth();
    }

    protected override void OnDestroyed() => PvPBattleSceneGodServer.AddLoss(buildable, (int)(buildable.BuildProgress * buildable.CostInDroneS));

    protected void DespawnOnHost(object? sender, EventArgs e)
    {
        if (IsHost)
            Object.Despawn(destroy: false);
    }

    private void ShowProgress(byte steps)
    {
        if (buildable.BuildableState != BuildableState.Completed)
            buildable.ShowBuildProgress(steps / ProgressSteps);
    }

    private void OnCompleted(object? sender, EventArgs e)
    {
        if (IsHost)
            _completed.Send();
    }
}
