using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>Pays a battle's credits into the run: for each enemy unit that is destroyed, and once before the boss.</summary>
public sealed class GauntletBattleRewards : IManagedDisposable
{
    private readonly GauntletRunModel _run;
    private readonly ICruiser _aiCruiser;
    private bool _preBossGranted;

    public GauntletBattleRewards(GauntletRunModel run, ICruiser aiCruiser)
    {
        _run = run;
        _aiCruiser = aiCruiser;
        _aiCruiser.UnitMonitor.UnitDestroyed += OnAiUnitDestroyed;
    }

    public void GrantPreBossPackage()
    {
        if (_preBossGranted)
            return;

        _preBossGranted = true;
        GauntletEconomy.GrantCredits(_run, GauntletEconomy.GetPreBossCreditGrant(_run.Round));
    }

    public void DisposeManagedState() => _aiCruiser.UnitMonitor.UnitDestroyed -= OnAiUnitDestroyed;

    private void OnAiUnitDestroyed(object? sender, UnitDestroyedEventArgs e)
    {
        // A unit that only leaves the field is reported too.
        if (e.DestroyedUnit.IsDestroyed)
            GauntletEconomy.GrantCredits(_run, GauntletEconomy.GetKillCredits(e.DestroyedUnit.PrefabName));
    }
}
