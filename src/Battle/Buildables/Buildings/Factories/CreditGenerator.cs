using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Gauntlet;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>Pays the player at a steady beat.</summary>
public sealed class CreditGenerator(BuildingSettings settings) : Building(settings)
{
    /// <summary>The object whose particle system throws up one particle for each credit.</summary>
    public const string CreditGainFeedbackChildName = "CreditGainFeedback";

    private const float TickIntervalS = 10;

    private ParticleSystem? _creditGainFeedback;
    private float _timeSinceLastTickS;

    public int CreditsPerTick { get; set; } = 10;

    private bool IsOwn => Faction == FactoryProvider.Role.OwnFaction;

    private bool IsAPlayers => IsOwn || FactoryProvider.Role.Opponent == Commander.Remote;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        _creditGainFeedback = SceneObject.FindDescendant(CreditGainFeedbackChildName)?.GetComponent<ParticleSystem>();
    }

    protected override void OnBuildableCompleted()
    {
        _timeSinceLastTickS = 0;
        base.OnBuildableCompleted();
    }

    protected override void OnUpdate()
    {
        if (BuildableState != BuildableState.Completed || !IsAPlayers || CreditsPerTick < 1)
            return;

        for (_timeSinceLastTickS += Time.DeltaTime; _timeSinceLastTickS >= TickIntervalS; _timeSinceLastTickS -= TickIntervalS)
        {
            // An opponent is paid at their own device, and is only seen to be here.
            if (!IsOwn || TryGrant(CreditsPerTick))
                _creditGainFeedback?.Emit(CreditsPerTick);
        }
    }

    private static bool TryGrant(int credits)
    {
        // The designer sees the credits fly, and the player gets none.
        if (ApplicationModel.IsSandbox)
            return true;

        if (PveKillCreditTracker.AppliesTo(ApplicationModel.Mode))
            PveKillCreditTracker.AddRaw(credits);
        else if (!DataProvider.IsGameLoaded)
            return false;
        else if (ApplicationModel.Mode != GameMode.Gauntlet)
            DataProvider.GameModel.Credits += credits;
        else if (DataProvider.GameModel.GauntletRun is { RunInProgress: true } run)
            GauntletEconomy.GrantCredits(run, credits);
        else
            return false;

        return true;
    }
}
