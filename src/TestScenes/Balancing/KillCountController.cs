namespace Ironwake.Scenes.Test.Balancing;

/// <summary>Shows how many enemies one side has destroyed, and what they cost to build.</summary>
internal sealed class KillCountController
{
    private const string KILL_COUNT_PREFIX = "Kill count: ";
    private const string KILL_COST_PREFIX = "Kill cost: ";

    private readonly WorldText _killCountText;
    private readonly WorldText _costText;

    public KillCountController(WorldText killCountText, WorldText costText)
    {
        _killCountText = killCountText;
        _costText = costText;
        Show();
    }

    public int KillCount { get; private set; }

    public int KillCostInDroneS { get; private set; }

    /// <summary>What was still being built is no kill, but the work that had gone into it is lost all the same.</summary>
    public void AddKill(IBuildable victim)
    {
        if (victim.BuildProgress >= 1)
            KillCount++;
        KillCostInDroneS += (int)(victim.BuildProgress * victim.CostInDroneS);
        Show();
    }

    public override string ToString() => $"{KillCount}/{KillCostInDroneS}";

    private void Show()
    {
        _killCountText.Text = KILL_COUNT_PREFIX + KillCount;
        _costText.Text = KILL_COST_PREFIX + KillCostInDroneS;
    }
}
